# Shared by play, test, kiln and .ci/run: makes sure that what the game needs is there. Sourced, not run.
set -eu
root=$(cd "$(dirname "$0")" && pwd)
[ -f "$root/Kilnheart.csproj" ] || root=$(dirname "$root")
cd "$root"
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1

if ! command -v dotnet >/dev/null 2>&1; then
  echo "Kilnheart needs the .NET SDK 10. Debian: sudo apt-get install dotnet-sdk-10.0; other systems: see the page of .NET." >&2
  exit 1
fi

# need COMMAND-OR-LIBRARY PACKAGE ... : Debian's packages for what is missing, installed at once where that is allowed.
need() {
  missing=
  while [ $# -gt 0 ]; do
    case "$1" in
      *.so.*) /sbin/ldconfig -p 2>/dev/null | grep -qF "$1" || missing="$missing $2" ;;
      /*) [ -e "$1" ] || missing="$missing $2" ;;
      *) command -v "$1" >/dev/null 2>&1 || missing="$missing $2" ;;
    esac
    shift 2
  done
  [ -n "$missing" ] || return 0
  if [ "$(id -u)" = 0 ] && command -v apt-get >/dev/null 2>&1; then
    echo "Installing$missing ..."
    apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -y -qq $missing >/dev/null
  else
    echo "Please install these first: sudo apt-get install$missing" >&2
    exit 1
  fi
}

# What a window takes on Linux.
need_window() {
  [ "$(uname)" = Linux ] || return 0
  need libGL.so.1 libgl1 libGLX_mesa.so.0 libglx-mesa0 libX11.so.6 libx11-6 libXrandr.so.2 libxrandr2 libXinerama.so.1 libxinerama1 \
       libXcursor.so.1 libxcursor1 libXi.so.6 libxi6 libasound.so.2 libasound2
}

has_display() { [ "$(uname)" != Linux ] || [ -n "${DISPLAY:-}" ] || [ -n "${WAYLAND_DISPLAY:-}" ]; }

# build PROJECT CONFIGURATION : quiet unless something is wrong.
build() {
  log=$(mktemp)
  if ! dotnet build "$1" -c "$2" -v quiet -clp:NoSummary >"$log" 2>&1; then cat "$log" >&2; rm -f "$log"; exit 1; fi
  rm -f "$log"
}

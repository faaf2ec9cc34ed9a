# Shared by play, test, kiln and .ci/run: makes sure that what the game needs is there. Sourced, not run.
set -eu
unset CDPATH # with it, "cd" may lead to another folder, and prints its name
unset OUTDIR PLATFORM VERSION # the compiler would take them for settings of the build
caller=${PWD:-} # unknown in a folder that is gone
root=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)
cd "$root"
if [ ! -w "${HOME:-}" ]; then
  export HOME="$root/artifacts/home"
  mkdir -p "$HOME"
  echo "There is no home folder to write to: tools and progress are kept in artifacts/home." >&2
fi
# TMPDIR may name a folder that isn't there yet, or somebody else's. With a relative one, or a space, the compiler's own commands fail.
{ [[ "${TMPDIR:=/tmp}" == /* && "$TMPDIR" != *[!A-Za-z0-9/._+-]* ]] && mkdir -p "$TMPDIR" && [ -w "$TMPDIR" ]; } 2>/dev/null || TMPDIR=/tmp
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1

no_sdk="Kilnheart needs the .NET SDK 10: https://dotnet.microsoft.com/download"
if [ "$(uname)" = Linux ]; then
  no_sdk="$no_sdk (Ubuntu: sudo apt-get install dotnet-sdk-10.0, Fedora: sudo dnf install dotnet-sdk-10.0)."
fi
if ! command -v dotnet >/dev/null 2>&1; then
  echo "$no_sdk" >&2
  exit 1
fi

# need COMMAND-OR-LIBRARY PACKAGE ... : all that is missing, told or installed at once. PACKAGE is Debian's; with a bar in it,
# the second name holds where the first is unknown.
need() {
  local things="" packages="" libraries
  libraries=$(/sbin/ldconfig -p 2>/dev/null || true)
  while [ $# -gt 0 ]; do
    case "$1" in
      *.so.*) [[ -z "$libraries" || "$libraries" == *"$1"* ]] || { things="$things $1"; packages="$packages $2"; } ;;
      *) command -v "$1" >/dev/null 2>&1 || { things="$things $1"; packages="$packages $2"; } ;;
    esac
    shift 2
  done
  [ -n "$things" ] || return 0
  if ! command -v apt-get >/dev/null 2>&1; then
    echo "Please install the packages of your system that hold these first:$things" >&2
    exit 1
  elif [ "$(id -u)" != 0 ]; then
    echo "Please install these first: sudo apt-get install$(names_of $packages)" >&2
    exit 1
  fi
  printf "Installing$things ..." >&2
  with_dots install_packages $packages || { echo >&2; echo "That failed. Try: apt-get install$(names_of $packages)" >&2; exit 1; }
  echo >&2
}

install_packages() { apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -y -qq $(names_of "$@") >/dev/null; }

names_of() {
  local package
  for package in "$@"; do
    if [[ "$package" == *"|"* ]] && ! apt-cache policy "${package%|*}" 2>/dev/null | grep -q "Candidate: [0-9]"; then
      package=${package#*|}
    fi
    printf " %s" "${package%|*}"
  done
}

# need_window : what a window takes on Linux. With the word "seen", also a virtual screen where there is no other.
need_window() {
  [ "$(uname)" = Linux ] || return 0
  if [ "${1:-}" = seen ] && ! has_display; then set -- Xvfb xvfb xauth xauth; else set --; fi
  need libGL.so.1 libgl1 libGLX_mesa.so.0 libglx-mesa0 libX11.so.6 libx11-6 libXrandr.so.2 libxrandr2 libXinerama.so.1 libxinerama1 \
       libXcursor.so.1 libxcursor1 libXi.so.6 libxi6 libasound.so.2 "libasound2|libasound2t64" "$@"
}

has_display() { [ "$(uname)" != Linux ] || [ -n "${DISPLAY:-}" ] || [ -n "${WAYLAND_DISPLAY:-}" ]; }

# start PROGRAM ARGUMENT ... : in the place of this script, from the caller's folder: relative paths mean that one.
start() {
  cd "$caller" 2>/dev/null || true # it may be gone
  exec "$@"
}

# with_dots COMMAND ... : a dot every second, so that a long wait is seen to go on.
with_dots() {
  (while sleep 1 >/dev/null 2>&1 && kill -0 $$ 2>/dev/null; do printf . >&2; done) >/dev/null &
  local dots=$! status=0
  "$@" || status=$?
  kill "$dots"
  wait "$dots" 2>/dev/null || true
  return "$status"
}

# state_of PATH ... : tells whether any file there has come, gone or changed. Where find can't print that, all always has.
state_of() {
  if [ "$(find . -maxdepth 0 -printf x 2>/dev/null)" = x ]; then
    find "$@" -type f -printf '%p %s %T@\n' 2>/dev/null | LC_ALL=C sort | cksum
  else
    echo "unknown $(date +%s) $RANDOM"
  fi
}

# has_changed_since FILE FOLDER : whether anything that the game is made from, or that folder, has come, gone or changed since
# the file was written. Much quicker than to compare states, and never wrong where it says no.
has_changed_since() {
  [ -e "$1" ] && [ -d "$2" ] || return 0
  local sdk found
  sdk=$(dirname "$(readlink -f "$(command -v dotnet)")")/sdk
  found=$(find . "$2" "$sdk" \( -path ./artifacts -o -path ./.git -o -path ./tests -o -path "$sdk/*" \) -prune -o -cnewer "$1" -print -quit 2>&1)
  [ -n "$found" ]
}

# What a build is made from: the code and its settings, and the SDK.
state_of_sources() {
  state_of engine game workshop tests
  state_of . -maxdepth 1
  ls "$(dirname "$(readlink -f "$(command -v dotnet)")")/sdk" 2>/dev/null || true
}

# is_built NAME CONFIGURATION : nothing has changed since note_build. Both know the state of the sources from their caller.
is_built() { [ "$(cat "artifacts/$1-$2.built" 2>/dev/null)" = "$sources $(state_of "artifacts/bin/$1/$2")" ]; }
note_build() { echo "$sources $(state_of "artifacts/bin/$1/$2")" >"artifacts/$1-$2.built"; }

# The compiler's first minute goes to starting up: it measures less of its own code, and improves it sooner.
call_compiler() {
  one_at_a_time env DOTNET_TieredPGO=0 DOTNET_TC_CallCountingDelayMs=0 \
    dotnet build "$1" -c "$2" -tl:off -v "$3" -clp:NoSummary >"$4" 2>&1
}

# Two builds at once would write the same files.
one_at_a_time() {
  mkdir -p artifacts
  if command -v flock >/dev/null 2>&1; then flock -o artifacts/build.lock "$@"; else "$@"; fi
}

# show_failure LOG : what the compiler said, and the way out where it is known.
show_failure() {
  cat "$1" >&2
  if grep -qE "NETSDK1045|MSB5010|No \.NET SDKs were found" "$1"; then # the same in every language
    echo "$no_sdk" >&2
  elif grep -q "error NU1301" "$1"; then
    echo "The first build fetches packages from NuGet, which can't be reached. Connect to the internet, then start again." >&2
  fi
}

# build PROJECT CONFIGURATION : quiet unless something is wrong. Doesn't call the compiler if nothing has changed since.
build() {
  local name log
  name=$(basename "$1" .csproj)
  sources=$(state_of_sources)
  if is_built "$name" "$2"; then return 0; fi
  log=$(mktemp)
  printf "Building ..." >&2
  if ! with_dots call_compiler "$1" "$2" quiet "$log"; then echo >&2; show_failure "$log"; rm -f "$log"; exit 1; fi
  echo >&2
  rm -f "$log"
  note_build "$name" "$2"
}

# The states of the content from which all in artifacts/built was last made, and what the first minutes of play need.
made=artifacts/built/made-from
made_first=artifacts/built/first-made-from
state_of_content() { state_of content engine; }
is_made() { [ "$(cat "$1" 2>/dev/null)" = "$content" ]; }

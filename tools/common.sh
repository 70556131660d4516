# For the scripts that build: sourcing this enters the checkout's folder and installs what is missing.
# shellcheck shell=bash
set -euo pipefail
cd "$(dirname "${BASH_SOURCE[0]}")/.."
./setup

# Configure PRESET: in build/PRESET, when that is new, the presets have changed, or it was made for another folder.
Configure() {
    [[ $1 != test ]] || ./setup test
    local home
    home=$(sed -n 's/^CMAKE_HOME_DIRECTORY:INTERNAL=//p' "build/$1/CMakeCache.txt" 2>/dev/null || true)
    if [[ ! build/$1/build.ninja -nt CMakePresets.json || ! $home -ef . ]]; then
        cmake --fresh --preset "$1"
    fi
}

# Build PRESET [TARGET...]: in build/PRESET, everything unless targets are named.
Build() {
    local targets=("${@:2}")
    Configure "$1"
    cmake --build "build/$1" --target "${targets[@]:-all}"
}

# The same without a word, unless it fails.
BuildQuietly() {
    local said
    said=$(Build "$@" 2>&1) || { echo "$said" >&2 && return 1; }
}

# For the scripts that build: sourcing this enters the checkout's folder and installs what is missing.
# shellcheck shell=bash
set -euo pipefail
cd "$(dirname "${BASH_SOURCE[0]}")/.."
./setup

# Build PRESET [TARGET...]: in build/PRESET, everything unless targets are named.
Build() {
    local folder=build/$1 targets=("${@:2}")
    if [[ ! $folder/build.ninja -nt CMakePresets.json ]]; then
        cmake --fresh --preset "$1"
    fi
    cmake --build "$folder" --target "${targets[@]:-all}"
}

# Sourced by ./play and ./test: installs missing packages, sets up the compiler cache and the sanitizers.
set -euo pipefail
top=$(pwd)

if [[ $top == *[]\,\#\$\;:\"\|[]* ]]; then
    echo "The build can't work in a folder with one of , # \$ ; : \" | [ ] in its path. Please rename or move $top" >&2
    exit 1
fi

missing=()
while read -r name; do
    [[ -z $name || $name == \#* ]] && continue
    dpkg-query -W -f='${Status}' "$name" 2>/dev/null | grep -q 'ok installed' || missing+=("$name")
done <packages.txt
if ((${#missing[@]})); then
    echo "Installing: ${missing[*]}"
    install="apt-get update -qq &&
        DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends ${missing[*]} >/dev/null"
    # A fresh system may know its root's password and no sudo.
    if (($(id -u) == 0)); then
        bash -c "$install"
    elif command -v sudo >/dev/null; then
        sudo bash -c "$install"
    else
        su - root -c "$install"
    fi
fi

# Worktrees of this project share the cache only with paths relative to their own root.
export CCACHE_BASEDIR=$top CCACHE_NOHASHDIR=1
# Without the first, the cache keeps nothing that was compiled with a precompiled header; without the second, it reads
# that header again for every source.
export CCACHE_SLOPPINESS=pch_defines,time_macros CCACHE_INODECACHE=1
# A miss then costs no extra run of the preprocessor.
export CCACHE_DEPEND=1
JOBS=${JOBS:-$(nproc)}

# build FOLDER CHECKED(ON|OFF) [target ...]
build() {
    local folder=$1 checked=$2
    shift 2
    # CMake refuses a build whose folder was renamed or copied; the compiler cache soon brings it back.
    grep -qsxF "CMAKE_CACHEFILE_DIR:INTERNAL=$top/$folder" "$folder/CMakeCache.txt" || rm -rf "$folder"
    [[ -f $folder/build.ninja ]] || cmake -S . -B "$folder" -G Ninja -DCHECKED="$checked" >"$folder.log" 2>&1 || {
        cat "$folder.log" >&2
        return 1
    }
    # On a terminal the progress is one line that renews itself; a log would get one for every file.
    local quiet=(--quiet)
    [[ -t 2 ]] && quiet=()
    cmake --build "$folder" -j "$JOBS" -- "${quiet[@]}" "$@" >&2
}
mkdir -p build

# The local servers are never behind a proxy.
export no_proxy=127.0.0.1,${no_proxy:-${NO_PROXY-}}
export LSAN_OPTIONS="suppressions=\"$top/tests/leaks.txt\":print_suppressions=0"
# Now and then the leak checker misreads where a library keeps the variables of a thread, and crashes.
export ASAN_OPTIONS=intercept_tls_get_addr=0
# A failed assertion tells where it was.
ASAN_OPTIONS+=:handle_abort=1
# Freed memory rests for many frames with this too, and a tour takes a quarter less time.
ASAN_OPTIONS+=:quarantine_size_mb=32

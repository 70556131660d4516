#!/usr/bin/env python3
"""Runs clang-tidy over the sources that a build folder compiles: tools/tidy.py BUILD_FOLDER [FILE...]

A source that passed is skipped until its text, a project file that it includes, its flags or the checks change. What
passed is remembered outside the checkout, for every checkout. A few sources are read without the precompiled headers, so
that an include that is missing is found here, unless a source that is joined with it has it; with them, all of the
project takes half the time. What is wrong in the headers themselves shows in a source that has nothing else.
"""
import concurrent.futures
import functools
import hashlib
import json
import os
import pathlib
import re
import subprocess
import sys
import time

TIDY = "clang-tidy-19"
ROOT = pathlib.Path(__file__).resolve().parent.parent
PASSED = pathlib.Path(os.environ.get("XDG_CACHE_HOME") or pathlib.Path.home() / ".cache") / "zorna-tidy"
KEEP_DAYS = 30
PRECOMPILED = re.compile(r" -Winvalid-pch( -Xclang \S+)+")
FEW = 200
OUTPUT = re.compile(r" -o (\S+)")
USED_HEADERS = re.compile(r" -include-pch -Xclang (\S+)")
JOINED = "/Unity/"
HEADERS = "/precompiled/"


def own_code():
    """The plugin that keeps the checks to the project's code."""
    source = ROOT / "tools/OwnCode.cpp"
    plugin = PASSED / f"own-code-{digest(source)[:16]}.so"
    if not plugin.exists():
        fresh = plugin.with_suffix(f".{os.getpid()}")
        subprocess.run(["clang++-19", "-std=c++17", "-fno-rtti", "-fPIC", "-shared", "-w",
                        "-I/usr/lib/llvm-19/include", source, "-o", fresh], check=True)
        fresh.rename(plugin)
    return plugin


def run(*command):
    return subprocess.run(command, capture_output=True, text=True, check=False)


@functools.cache
def digest(path):
    file = pathlib.Path(path)
    # The last build may know headers that have gone since.
    return hashlib.sha256(file.read_bytes()).hexdigest() if file.exists() else ""


def project_files(build):
    """For each object file, the files of the project that went into it."""
    files = {}
    for block in run("ninja", "-C", build, "-t", "deps").stdout.split("\n\n"):
        head, *lines = block.splitlines() or [""]
        paths = (os.path.relpath(os.path.join(build, line.strip()), ROOT) for line in lines)
        files[head.split(": #deps")[0]] = sorted(
            path for path in paths if not path.startswith("..") and JOINED not in path)
    return files


def sources_of(entry):
    """What is compiled with one command: several sources when they are joined."""
    if JOINED not in entry["file"]:
        return {entry["file"]}
    return set(re.findall(r'#include "(.*)"', pathlib.Path(entry["file"]).read_text()))


def main():
    build = os.path.abspath(sys.argv[1])
    named = {os.path.abspath(file) for file in sys.argv[2:]}
    os.chdir(ROOT)
    PASSED.mkdir(parents=True, exist_ok=True)
    checks = run(TIDY, "--version").stdout + digest(".clang-tidy")
    included = project_files(build)

    def note_for(entry):
        """The file that says that an entry has passed."""
        command = PRECOMPILED.sub("", entry["command"]).replace(str(ROOT), "")
        read = (USED_HEADERS if HEADERS in entry["file"] else OUTPUT).search(entry["command"])[1]
        files = included.get(read.removeprefix(f"{build}/"), [])
        known = [command, *files, *map(digest, files)] if files else [str(time.time())]
        return PASSED / hashlib.sha256("\n".join([checks, *known]).encode()).hexdigest()

    def has_passed(entry):
        note = note_for(entry)
        if note.exists():
            os.utime(note)
        return note.exists()

    def check(entry):
        """What clang-tidy complains of, one text a complaint."""
        result = run(TIDY, "--quiet", "--load", plugin, "-p", folder, entry["file"])
        if result.returncode == 0:
            note_for(entry).touch()
            return []
        return re.split(r"(?m)^(?=/.*: error: )", result.stdout or result.stderr)

    entries = json.loads(pathlib.Path(build, "compile_commands.json").read_text())
    own = [entry for entry in entries
           if JOINED in entry["file"] or HEADERS in entry["file"] or not entry["file"].startswith(build)]
    asked = [entry for entry in own if not named or named & sources_of(entry)]
    asked = [entry for entry in asked if not has_passed(entry)]
    own = [{**entry, "command": PRECOMPILED.sub("", entry["command"])}
           if len(asked) <= FEW or HEADERS in entry["file"] else entry for entry in own]
    plugin = own_code()
    folder = pathlib.Path(build, "tidy")
    folder.mkdir(exist_ok=True)
    (folder / "compile_commands.json").write_text(json.dumps(own))
    jobs = int(os.environ.get("CMAKE_BUILD_PARALLEL_LEVEL") or os.cpu_count())
    with concurrent.futures.ThreadPoolExecutor(jobs) as pool:
        complaints = set()
        for found in concurrent.futures.as_completed([pool.submit(check, entry) for entry in asked]):
            # A header's faults come with every source that includes it.
            print(*dict.fromkeys(text for text in found.result() if text not in complaints), sep="", end="", flush=True)
            complaints.update(found.result())
    for entry in PASSED.iterdir():
        if entry.stat().st_mtime < time.time() - KEEP_DAYS * 86400:
            entry.unlink(missing_ok=True)
    sys.exit(1 if complaints else 0)


main()

#!/usr/bin/env python3
"""Finds names and paths in ARCHITECTURE.md that the project no longer has: tools/guide.py"""
import fnmatch
import pathlib
import re
import subprocess
import sys

GUIDE = "ARCHITECTURE.md"
FILES = subprocess.run(["git", "ls-files"], check=True, capture_output=True, text=True).stdout.splitlines()
SOURCES = [name for name in FILES if name.endswith((".h", ".cpp", ".qml"))]
PATHS = set(FILES) | {str(folder) for name in FILES for folder in pathlib.PurePath(name).parents}


def exists(path):
    """Whether there is such a file or folder; src/ and the rooms before it may be left out."""
    pattern = re.sub(r"<\w+>", "*", path)
    return any(fnmatch.fnmatch("/" + known, "*/" + pattern) for known in PATHS)


def mentions(name):
    """Whether the sources know the name; a member stands in a file that is called as its class."""
    owner, _, member = name.rpartition("::")
    places = [file for file in SOURCES if not owner or pathlib.PurePath(file).stem == owner]
    return any(re.search(rf"\b{member}\b", pathlib.Path(file).read_text()) for file in places)


def main():
    found = False
    for number, line in enumerate(pathlib.Path(GUIDE).read_text().splitlines(), 1):
        for name in re.findall(r"`([^`]+)`", line):
            words = [word for word in name.split() if re.search(r"[/.]\w", word) and "(" not in word]
            known = all(exists(word.removeprefix("./")) for word in words if word != "x.png")
            if not words:
                known = exists(name) or all(mentions(word) for word in re.findall(r"[A-Za-z]\w*(?:::\w+)*", name))
            if not known:
                found = True
                print(f"{GUIDE}:{number}: error: there is no {name}")
    sys.exit(found)


main()

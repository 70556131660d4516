#!/usr/bin/env python3
"""Finds includes that point up the house: tools/includes.py SOURCE... (see ARCHITECTURE.md)"""
import pathlib
import re
import sys

ROOMS = ["core", "api", "shell", "features", "ui", "screens", "app"]


def floor(name):
    """The number of the room in which the file src/`name` stands."""
    folders = name.split("/")[:-1]
    if folders[0] in ROOMS:
        return ROOMS.index(folders[0])
    return ROOMS.index("screens" if "screens" in folders else "features")


def main():
    found = False
    for name in sys.argv[1:]:
        if not name.startswith("src/") or "/tests/" in name:
            continue
        own = floor(name[4:])
        for number, line in enumerate(pathlib.Path(name).read_text().splitlines(), 1):
            include = re.match(r'#include "([a-z][\w-]*/.*)"', line)
            if include and floor(include[1]) > own:
                found = True
                print(f"{name}:{number}: error: {ROOMS[own]} must not know {include[1]}")
    sys.exit(found)


main()

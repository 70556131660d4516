#!/usr/bin/python3
# Not by env: the build starts this for each module, and a python3 that stands before Debian's may start slowly.
"""Finds names in looks that nobody knows, such as a mistyped property, and lines that are longer than those of the
sources: tools/lint.py BUILD_FOLDER [FILE...]

Qt's qmllint reads what the build writes of each QML module. Of classes in a namespace Qt 6.4 leaves out what they derive
from, so that is added here. The build of each module reads its own looks with this; what is still being written then
belongs to modules that they do not use.
"""
import concurrent.futures
import json
import os
import pathlib
import re
import subprocess
import sys
import tempfile

LINT = "/usr/lib/qt6/bin/qmllint"
MOST_COLUMNS = 120
ROOT = pathlib.Path(__file__).resolve().parent.parent
UNKNOWN = re.compile(r'Warning: (.*?):(\d+):\d+: (Binding assigned to "(\w+)", but no property .*|Type [A-Z]\w* is .*)')
GROUP = re.compile(r"Warning: (.*?):(\d+):\d+: '[a-z][\w.]*' is used but it is not resolved")


def read_units(file):
    text = file.read_text()
    return json.loads(text) if text.endswith("\n]\n") else []


def read_classes(build):
    """What moc has read of each class."""
    return {
        kind["qualifiedClassName"]: kind
        for file in build.glob("src/**/meta_types/*_metatypes.json")
        for unit in read_units(file)
        for kind in unit.get("classes", [])
    }


def base_of(name, classes):
    parents = [each["name"] for each in classes.get(name, {}).get("superClasses", []) if each["access"] == "public"]
    if not parents:
        return None
    template = re.fullmatch(r"BaseModalWindow<\w+(?:,(\w+))?>", parents[0])
    base = (template[1] or "ModalWindow") if template else parents[0]
    return f"zorna::{base}" if f"zorna::{base}" in classes else base


def with_base(block, classes):
    """A class of Qt's description of a module, and what it derives from."""
    name = re.search(r'        name: "([\w:]+)"\n', block)
    base = name and base_of(name[1], classes)
    if not base:
        return block
    # Newer versions of Qt name a template or an interface there.
    block = re.sub(r"(?m)^        prototype: .*\n", "", block)
    return block.replace(name[0], f'{name[0]}        prototype: "{base}"\n', 1)


def described(name, classes):
    """A class that no look names, but others derive from it."""
    members = [f'name: "{name}"', f'prototype: "{base_of(name, classes)}"']
    for part in classes[name].get("properties", []):
        kind = part["type"]
        members.append(f'Property {{ name: "{part["name"]}"; type: "{kind.rstrip("*")}"; '
                       f'isPointer: {str(kind.endswith("*")).lower()} }}')
    members += [f'Signal {{ name: "{signal["name"]}" }}' for signal in classes[name].get("signals", [])]
    return "Component { " + "\n".join(members) + " }\n"


def write_modules(build, target):
    classes = read_classes(build)
    blocks = []
    for module in (build / "qml/Zorna").iterdir():
        folder = target / "Zorna" / module.name
        folder.mkdir(parents=True)
        for file in module.iterdir():
            copy = folder / file.name
            if file.suffix == ".qmltypes":
                text = file.read_text()
                if not text.endswith("\n}\n"):
                    continue
                head, *own = re.split(r"(?m)^(?=    Component \{)", text.removesuffix("}\n"))
                own = [with_base(block, classes) for block in own]
                blocks += own
                copy.write_text(head + "".join(own) + "}\n")
            elif file.name == "qmldir":
                lines = [line for line in file.read_text().splitlines() if not line.startswith("prefer")]
                copy.write_text("\n".join([lines[0], "depends QtQuick", "depends Zorna.Shared", *lines[1:]]) + "\n")
            else:
                copy.symlink_to(file)
    # What derives from a class of another module finds it here.
    shared = target / "Zorna/Shared"
    shared.mkdir()
    (shared / "qmldir").write_text("module Zorna.Shared\ntypeinfo shared.qmltypes\ndepends QtQuick\n")
    named = set(re.findall(r'(?m)^        name: "([\w:]+)"', "".join(blocks)))
    blocks = [re.sub(r"(?m)^        export\w+: .*\n", "", block) for block in blocks]
    blocks += [described(name, classes) for name in classes if name not in named and base_of(name, classes)]
    (shared / "shared.qmltypes").write_text("import QtQuick.tooling 1.2\nModule {\n" + "".join(blocks) + "}\n")


def unknown_names(files, modules):
    """What qmllint says of them that is certainly a mistake."""
    said = subprocess.run([LINT, "-I", modules, *files], capture_output=True, text=True, check=False).stderr
    # It does not know what a group of properties has (`label.text`), nor every item's parent.
    groups = set(GROUP.findall(said))
    for file, line, words, name in UNKNOWN.findall(said):
        text = pathlib.Path(file).read_text().splitlines()[int(line) - 1]
        if name != "parent" and (file, line) not in groups and f".{name}:" not in text:
            yield f"{file}:{line}: error: {words}"


def long_lines(file):
    for number, line in enumerate(pathlib.Path(file).read_text().splitlines(), 1):
        if len(line) > MOST_COLUMNS:
            yield f"{file}:{number}: error: {len(line)} columns"


def main():
    build = pathlib.Path(sys.argv[1]).resolve()
    os.chdir(ROOT)
    looks = sys.argv[2:]
    if not looks:
        files = subprocess.run(["git", "ls-files", "src/*.qml"], capture_output=True, text=True, check=True).stdout.split()
        looks = [file for file in files if "/tests/" not in file]
    with tempfile.TemporaryDirectory() as modules, concurrent.futures.ThreadPoolExecutor() as pool:
        write_modules(build, pathlib.Path(modules))
        parts = [looks[i:i + 40] for i in range(0, len(looks), 40)]
        found = [line for lines in pool.map(lambda part: list(unknown_names(part, modules)), parts) for line in lines]
    found += [line for look in looks for line in long_lines(look)]
    print(*dict.fromkeys(found), sep="\n", end="\n" if found else "")
    sys.exit(bool(found))


main()

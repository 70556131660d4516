#!/usr/bin/env python3
"""Finds components that take services and never get them: tools/injects.py SOURCE... (all files of a module)

Whoever declares `InjectDependencies` also has a line `const Injects<X> kInjects;`. Without it he would meet a null
pointer at his first service.
"""
import pathlib
import re
import sys

# A tab gets its data from its row.
BY_HAND = {"TabDynamic"}
CLASS = re.compile(r"^(?:class|struct) (\w+)(?: final)?(?: :[^;{]*)? ?\{|\bvoid (InjectDependencies)\(", re.MULTILINE)


def main():
    sources = {name: pathlib.Path(name).read_text() for name in sys.argv[1:] if name.endswith((".h", ".cpp"))}
    injected = BY_HAND | {name for code in sources.values() for name in re.findall(r"\bInjects<(\w+)>", code)}
    found = False
    for name, code in sources.items():
        component = None
        for match in CLASS.finditer(code) if name.endswith(".h") else ():
            component = match[1] or component
            if match[2] and component not in injected:
                found = True
                line = code.count("\n", 0, match.start()) + 1
                print(f"{name}:{line}: error: the .cpp of {component} lacks `const Injects<{component}> kInjects;`")
    sys.exit(found)


main()

#!/usr/bin/env python3
"""Finds `co_await` on a call that is given a capturing lambda or a braced record: tools/awaits.py SOURCE...

GCC 12, which Debian builds with unless it is told otherwise, frees such an argument twice; clang does not. Give it a
name first, or keep the task: `const Task<> task = f(...); co_await task;`
"""
import pathlib
import re
import sys

NO_CODE = re.compile(
    r'//[^\n]*|/\*.*?\*/|R"(\w*)\(.*?\)\1"|"(?:\\.|[^"\\\n])*"|\'(?:\\.|[^\'\\\n])+\'', re.DOTALL)
CLOSING = {"(": ")", "[": "]", "{": "}"}


def end_of(code, start):
    """Where the bracket closes that opens at `start`."""
    depth = 0
    for place in range(start, len(code)):
        if code[place] in "([{":
            depth += 1
        elif code[place] in ")]}":
            depth -= 1
            if depth == 0:
                return place
    return len(code)


def operand(code, start):
    """What is awaited: up to the end of the expression around it."""
    place = start
    while place < len(code) and code[place] not in ";,)]}":
        place = end_of(code, place) + 1 if code[place] in CLOSING else place + 1
    return code[start:place]


def is_fragile(awaited):
    place = 0
    while place < len(awaited):
        before = awaited[:place].rstrip()
        if awaited[place] == "[" and not re.search(r"[\w\])]$", before):
            captures = awaited[place + 1 : end_of(awaited, place)]
            if captures.strip():
                return True
            # The body of a lambda that captures nothing may hold anything.
            place = end_of(awaited, awaited.find("{", place))
        elif awaited[place] == "{":
            return True
        place += 1
    return False


def main():
    found = False
    for name in sys.argv[1:]:
        # Texts keep their lines, so that a place can be told.
        code = NO_CODE.sub(lambda match: "0" + "\n" * match[0].count("\n"), pathlib.Path(name).read_text())
        for await_ in re.finditer(r"(?<!operator )\bco_await\b", code):
            if is_fragile(operand(code, await_.end())):
                found = True
                line = code.count("\n", 0, await_.start()) + 1
                print(f"{name}:{line}: error: GCC 12 frees an argument of what is awaited twice; give it a name first")
    sys.exit(found)


main()

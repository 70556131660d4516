"""Makes the document of the licences screen out of LICENSES.md: pack-licences.py LICENSES.md licences.json"""

import json
import re
import sys


def sections(text):
    """A paragraph that begins with a name in bold is an entry of its own; so is a heading with all below it."""
    entry = None
    for paragraph in re.split(r"\n\s*\n", text):
        line = " ".join(paragraph.split())
        if named := re.match(r"\*\*(.+?)\*\* (.+)", line):
            yield {"name": named[1], "information": [named[2][0].upper() + named[2][1:]]}
        elif line.startswith("## "):
            if entry:
                yield entry
            entry = {"name": line[3:], "information": []}
        elif entry:
            entry["information"].append(line)
    if entry:
        yield entry


with open(sys.argv[1], encoding="utf-8") as source, open(sys.argv[2], "w", encoding="utf-8") as target:
    json.dump(list(sections(source.read())), target, ensure_ascii=False, indent=1)

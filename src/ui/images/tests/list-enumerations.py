"""Lists every enumeration that has a table, for the test that looks for their sprites: OUT SOURCES HEADER..."""
import os
import pathlib
import re
import sys

out, sources, *headers = map(pathlib.Path, sys.argv[1:])
found = {header: re.findall(r"^const EnumTable& TableOf<([\w:]+)>\(\);", header.read_text(), re.M) for header in headers}
includes = [f'#include "{os.path.relpath(header, sources)}"' for header, names in found.items() if names]
tables = [f"&zorna::TableOf<zorna::{name}>()," for names in found.values() for name in names]
out.write_text("\n".join([*includes, "inline const zorna::EnumTable* const kAllEnumerations[] = {", *tables, "};"]))

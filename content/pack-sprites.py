#!/usr/bin/env python3
"""Packs the sprites that the tables name into the one file that the client reads.

pack-sprites.py MODULES THEME PACKED TABLE...

README.md tells what a line of a table says.
"""
import json
import pathlib
import re
import sys

from fontTools.pens.boundsPen import BoundsPen
from fontTools.svgLib.path import parse_path

HERE = pathlib.Path(__file__).resolve().parent
# What a sign, and the badge at its corner, have when the table gives no colour.
TINT, BADGE_TINT = "heading", "good"
# How much room a sign leaves at each side, as a part of its longer side.
MARGIN = 0.04


def theme_colors(theme):
    return dict(re.findall(r'readonly property color (\w+): "(#\w+)"', theme.read_text()))


class Pictures:
    def __init__(self, modules):
        sets = {"game-icons": "game-icons", "flag": "circle-flags"}
        self.sets = {
            prefix: json.loads((modules / "@iconify-json" / package / "icons.json").read_text())
            for prefix, package in sets.items()
        }

    def find(self, picture):
        """The part of the plane that a picture fills, and its SVG."""
        kind, _, name = picture.rpartition(":")
        if kind == "shape":
            return "", name
        if kind == "own":
            text = (HERE / "drawings" / f"{name}.svg").read_text()
            body = re.search(r"<svg[^>]*>(.*)</svg>", text, re.DOTALL)[1]
            return self.fitted(re.sub(r"\s+", " ", body).strip())
        icons = self.sets[kind or "game-icons"]
        name = icons.get("aliases", {}).get(name, {}).get("parent", name)
        body = icons["icons"][name]["body"]
        if kind == "flag":
            # The client cuts flags round by itself.
            return "0 0 512 512", re.sub(r'<mask.*?</mask>|<g mask="[^"]*">|</g>$', "", body)
        return self.fitted(body)

    @staticmethod
    def fitted(body):
        """Signs differ in the room that they leave around them; all get the same."""
        pen = BoundsPen(None)
        for path in re.findall(r' d="([^"]*)"', body):
            parse_path(path, pen)
        left, top, right, bottom = pen.bounds
        side = max(right - left, bottom - top) * (1 + 2 * MARGIN)
        return f"{(left + right - side) / 2:.1f} {(top + bottom - side) / 2:.1f} {side:.1f} {side:.1f}", body


def read(tables):
    """Every line as (atlas, name, picture, tint)."""
    for table in tables:
        for number, line in enumerate(table.read_text().splitlines(), 1):
            if not line or line.startswith("#"):
                continue
            match = re.fullmatch(r"(\S.*?) = (\S+)(?: (\S+))?", line)
            if not match:
                sys.exit(f"{table}:{number}: a line reads NAME = PICTURE [TINT]")
            yield f"{table}:{number}", table.stem, *match.groups()


def main():
    modules, theme, packed, *tables = map(pathlib.Path, sys.argv[1:])
    colors = theme_colors(theme)
    pictures = Pictures(modules)
    lines = {}
    bodies = []
    for place, atlas, name, picture, tint in read(tables):
        tint = tint or TINT
        if (atlas, name) in lines:
            sys.exit(f"{place}: {name} stands here twice")
        if not tint.startswith("#") and tint not in colors:
            sys.exit(f"{place}: the theme has no colour {tint}")
        try:
            drawings = [part for layer in picture.split("+") for part in pictures.find(layer)]
        except (KeyError, FileNotFoundError):
            sys.exit(f"{place}: there is no picture {picture}")
        # Each is a frame and a body.
        frames, own = drawings[::2], [body.encode() for body in drawings[1::2]]
        places = [str(part) for frame, body in zip(frames, own) for part in (frame, len(body))]
        lines[atlas, name] = "\t".join([atlas, name, colors.get(tint, tint), colors[BADGE_TINT], *places])
        bodies += own
    packed.write_bytes("\n".join(lines.values()).encode() + b"\n\n" + b"".join(bodies))


main()

#!/usr/bin/env python3
"""Makes the letters in which numbers stand under each other: pack-fonts.py INTER FOLDER

They are those of Inter, but all figures are of one width, and the family is called "Inter Figures". Only what numbers
are written with is in it.
"""
import pathlib
import sys

from fontTools import subset
from fontTools.ttLib import TTFont

WEIGHTS = ["Regular", "SemiBold", "Bold"]
FEATURES = ["calt", "ccmp", "kern", "locl", "mark", "mkmk"]
CHARACTERS = [
    *range(0x20, 0x250), *range(0x2000, 0x2070), *range(0x20A0, 0x20C0), *range(0x2190, 0x2194), 0x2212, 0x221E
]


def reduced(font):
    options = subset.Options(layout_features=FEATURES, name_IDs=["*"], hinting=False)
    subsetter = subset.Subsetter(options)
    subsetter.populate(unicodes=CHARACTERS)
    subsetter.subset(font)
    return font


def with_even_figures(font):
    """Puts the figures of one width in the place of the usual ones."""
    table = font["GSUB"].table
    even = {}
    for record in table.FeatureList.FeatureRecord:
        if record.FeatureTag == "tnum":
            for index in record.Feature.LookupListIndex:
                for part in table.LookupList.Lookup[index].SubTable:
                    even.update(getattr(part, "ExtSubTable", part).mapping)
    for characters in font["cmap"].tables:
        characters.cmap = {code: even.get(glyph, glyph) for code, glyph in characters.cmap.items()}
    return font


def renamed(font):
    for record in font["name"].names:
        record.string = record.toUnicode().replace("Inter", "InterFigures" if record.nameID == 6 else "Inter Figures")
    names = font["CFF "].cff
    names.fontNames = [name.replace("Inter", "InterFigures") for name in names.fontNames]
    return font


def main():
    inter, folder = map(pathlib.Path, sys.argv[1:])
    folder.mkdir(parents=True, exist_ok=True)
    for weight in WEIGHTS:
        font = with_even_figures(TTFont(inter / f"Inter-{weight}.otf"))
        renamed(reduced(font)).save(folder / f"InterFigures-{weight}.otf")


main()

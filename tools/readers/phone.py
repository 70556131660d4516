"""What the screen reader of a phone says of the client, and does there; `steps.py` calls it.

The plugin PhoneReader in the client knows all that such a reader learns from Qt. This puts it into the reader's words,
and waits as long as a player does.
"""

import json
import os
import re
import socket
import subprocess
import sys
import time
from pathlib import Path

SOCKET = Path(os.environ["PHONE_READER"])
# The words for what an element is. Other kinds have none: see Qt's classNameForRole for Android, and accessibilityTraits
# for iOS.
KINDS = {
    "talkback": {
        "Button": "button", "Link": "button", "CheckBox": "checkbox", "RadioButton": "radio button",
        "ComboBox": "dropdown", "EditableText": "edit box", "Graphic": "image", "Heading": "heading",
        "PageTab": "tab", "ProgressBar": "progress bar", "Slider": "slider", "SpinBox": "number picker",
    },
    "voiceover": {
        "Button": "button", "Link": "link", "CheckBox": "switch", "RadioButton": "switch", "EditableText": "field",
        "Graphic": "image", "Heading": "heading", "Slider": "adjustable", "SpinBox": "adjustable",
    },
}[SOCKET.name]
# iPhones are told what is selected. Android is not.
STATES = ["disabled"] if SOCKET.name == "talkback" else ["selected", "disabled"]
# Marks for the direction of texts, which nobody hears.
SILENT = dict.fromkeys(map(ord, "\u200e\u200f\u2066\u2067\u2068\u2069"))

reader = socket.socket(socket.AF_UNIX)
reader.connect(str(SOCKET))
answers = reader.makefile(encoding="utf-8")


def ask(what, **details):
    reader.sendall(json.dumps({"do": what, **details}).encode() + b"\n")
    return json.loads(answers.readline().translate(SILENT))


def look():
    """All stops, by their numbers, and the number of the one where the reader stands."""
    screen = ask("look")
    for stop in screen["stops"]:
        stop["name"], *stop["more"] = (" ".join(text.split()) for text in stop["said"])
    return {stop["id"]: stop for stop in screen["stops"]}, screen["at"]


def told(stop):
    if not stop:
        return "nothing"
    words = [f"'{stop['name']}'", KINDS.get(stop["role"]), *stop["more"]]
    words += [["not checked", "checked"][stop["checked"]]] if stop["checkable"] else []
    words += [state for state in STATES if stop[state]] + ["double tap"] * stop["pressable"]
    words += ["out of sight"] * (min(stop["seen"][2:]) < 2) + ["NO LONGER THERE"] * (not stop["there"])
    return ", ".join(filter(None, words)) + ("" if stop["known"] else " - THE READER MAY HAVE MISSED IT")


def find(what):
    kind, _, rest = what.rpartition("=")
    name, _, number = re.fullmatch(r"(.*?)(#(\d+))?", rest).groups()
    fits = [s for s in look()[0].values() if kind in KINDS.get(s["role"], "") and name in s["name"]]
    fits.sort(key=lambda stop: stop["name"] != name)
    return fits[int(number or 1) - 1] if len(fits) >= int(number or 1) else sys.exit(f"Not found: {what}")


def tree():
    stops, at = look()
    for number, stop in stops.items():
        print("*" if number == at else " ", told(stop))


def go(stop):
    """Swipes there, and tells where the reader then stands."""
    ask("go", stop=stop["id"])
    time.sleep(0.5)
    stops, at = look()
    print(told(stop) + ("" if at == stop["id"] else f"\n  BUT THE READER STANDS ON {told(stops.get(at))}"))


def swipe(way):
    stops, at = look()
    known = [number for number, stop in stops.items() if stop["known"]]
    to = known.index(at) + way if at in known else 0 if way > 0 else len(known) - 1
    if 0 <= to < len(known):
        go(stops[known[to]])
    else:
        print("the end")


def next():
    swipe(1)


def previous():
    swipe(-1)


def do(what):
    stop = find(what)
    go(stop)
    if taker := ask("press", stop=stop["id"]).get("tapped"):
        print(f"  has no press: the phone taps its middle, and that reaches {taker}")
    time.sleep(1.5)
    # Phones look at what has opened, and only then does a long list make its other rows.
    look()


def scroll(what, way):
    stop = find(what)
    believed = ask(way, stop=stop["id"]).get("scrolled")
    time.sleep(1.5)
    after = look()[0].get(stop["id"])
    print(told(stop), "STAYS" if after and after["place"] == stop["place"] else "moves", end="")
    print("" if believed else ", and the phone believes that nothing can scroll")


def write(what, text):
    """The phone's keyboard writes into whatever has the focus after the double tap."""
    do(what)
    subprocess.run(["xdotool", "key", "ctrl+a"], check=True)
    subprocess.run(["xdotool", "type", "--delay", "30", text], check=True)
    time.sleep(0.7)


def touch():
    """Lets a finger go over what can be seen of each stop."""
    stops = {number: stop for number, stop in look()[0].items() if stop["known"] and min(stop["seen"][2:]) > 3}
    missed = 0
    for number, stop in stops.items():
        x, y, width, height = stop["seen"]
        points = [(x + width * i // 4, y + height * j // 4) for i in (2, 1, 3) for j in (2, 1, 3)]
        found = [ask("touch", x=x, y=y)["found"] for x, y in points]
        if number not in found:
            missed += 1
            print(f"{told(stop)}\n  IS FOUND AS {told(stops.get(found[0]))}")
    print(missed, "of", len(stops), "are not found")


def news():
    for what in ask("news")["news"]:
        print(" ", " ".join(what.split()))

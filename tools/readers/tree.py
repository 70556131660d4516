"""What a screen reader finds in the client's window, and presses there; `steps.py` calls it."""

import re
import subprocess
import sys
import time

import gi

gi.require_version("Atspi", "2.0")
from gi.repository import Atspi  # noqa: E402

TOLD = ["CHECKED", "SELECTED", "EXPANDED", "FOCUSED", "EDITABLE", "BUSY"]


def client():
    for _ in range(50):
        desktop = Atspi.get_desktop(0)
        for i in range(desktop.get_child_count()):
            if (found := desktop.get_child_at_index(i)) and found.get_child_count():
                return found
        time.sleep(0.1)
    sys.exit("There is no client.")


def found_below(element, depth=0):
    """All that is showing, each with its depth."""
    for i in range(element.get_child_count()):
        child = element.get_child_at_index(i)
        if child and child.get_state_set().contains(Atspi.StateType.SHOWING):
            yield child, depth
            yield from found_below(child, depth + 1)


def told(element):
    states = element.get_state_set()
    words = [element.get_role_name(), repr(element.get_name())]
    if description := element.get_description():
        words.append(f"({description})")
    if text := element.get_text_iface():
        written = Atspi.Text.get_text(text, 0, Atspi.Text.get_character_count(text))
        words += [f"text={written!r}"] if written and written != element.get_name() else []
    words += [name.lower() for name in TOLD if states.contains(getattr(Atspi.StateType, name))]
    return " ".join(words)


def tree():
    for element, depth in found_below(client()):
        print("  " * depth + told(element))


def find(what):
    role, _, rest = what.rpartition("=")
    name, _, number = re.fullmatch(r"(.*?)(#(\d+))?", rest).groups()
    fits = [e for e, _ in found_below(client()) if role in e.get_role_name() and name in e.get_name()]
    fits.sort(key=lambda element: element.get_name() != name)
    return fits[int(number or 1) - 1] if len(fits) >= int(number or 1) else sys.exit(f"Not found: {what}")


def act(element, *ways):
    """Does the first of these actions that the element has."""
    action = element.get_action_iface()
    names = [action.get_action_name(i) for i in range(action.get_n_actions())] if action else []
    way = next((name for name in ways if name in names), None)
    if way:
        print(f"{way}: {told(element)}")
        action.do_action(names.index(way))
        time.sleep(1.5)
    return way


def do(what):
    element = find(what)
    if not act(element, "Press", "Toggle"):
        print(f"cannot press: {told(element)}")


def scroll(what, way):
    """As on a phone: whatever around it can scroll does so."""
    element = find(what)
    action = "Increase" if way == "on" else "Decrease"
    while element and not act(element, action):
        element = element.get_parent()


def write(what, text):
    """As on a phone: the field has the focus, and a keyboard writes into it."""
    find(what).get_component_iface().grab_focus()
    time.sleep(0.5)
    subprocess.run(["xdotool", "key", "ctrl+a"], check=True)
    subprocess.run(["xdotool", "type", "--delay", "30", text], check=True)
    time.sleep(0.7)

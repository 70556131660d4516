#!/usr/bin/env python3
"""Shows what the client's first window costs beside an empty one: compare.py FOLDER_OF_THE_PROGRAMS"""
import os
import statistics
import subprocess
import sys
import tempfile
import time

RUNS = 5
ROWS = ["first window, ms", "memory at rest, MB", "frames in a second at rest", "processor time in that second, ms"]


def measure(program, device):
    # Nobody answers there, so the client goes on with what it has.
    environment = os.environ | {
        "BENCH_START": str(time.time_ns()), "XDG_DATA_HOME": device, "ZORNA_CONTENT": "https://127.0.0.1:9"}
    result = subprocess.run([program], env=environment, capture_output=True, text=True, check=True)
    return [float(number) for number in result.stdout.split()]


def main():
    programs = [os.path.join(sys.argv[1], name) for name in ("empty_window", "client_window")]
    with tempfile.TemporaryDirectory() as device:
        runs = [[measure(program, device) for program in programs] for _ in range(RUNS)]
    empty, client = ([statistics.median(values) for values in zip(*of_one)] for of_one in zip(*runs))
    print(f"{'':36}{'empty window':>14}{'client':>10}")
    for row, *values in zip(ROWS, empty, client):
        print(f"{row:36}{values[0]:14.1f}{values[1]:10.1f}")


main()

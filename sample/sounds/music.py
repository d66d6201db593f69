"""The three pieces of music."""

SOUNDS = {}

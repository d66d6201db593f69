"""The commentator."""

SOUNDS = {}

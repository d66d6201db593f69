"""The venue's bays: targets, streaks and the clock."""

SOUNDS = {}

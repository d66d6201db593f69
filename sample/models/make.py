"""Run by `build` inside Blender: make.py -- PATTERN male|female|things"""
import pathlib
import sys

sys.dont_write_bytecode = True
sys.path.insert(0, str(pathlib.Path(__file__).parent))
import clubs
import course
import figure

if sys.argv[-1] == "things":
    clubs.build()
    course.build()
else:
    figure.build(sys.argv[-1], sys.argv[-2])

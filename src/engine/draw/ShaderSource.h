#pragma once
#include <cmath>
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/Transform.h"

// A material's shader as it is written under `resources/Shaders/`, whose README says how. The same one serves meshes
// and panels.
struct ShaderSource {
  enum class Blend { None, Alpha, Add };
  std::string text;
  int queue = 2000;  // lower ones are drawn first; from 2501 on, the most distant first
  Blend blend = Blend::None;
  bool testsDepth = true, writesDepth = true, writesColor = true;
  bool showsBothSides = false;
  bool showsOnlyShadows = false;  // where none can fall, it isn't drawn at all
  bool moves = false;             // it moves the corners of meshes:
  float reach = INFINITY;         // by the material's `_Width` and so many pixels at most, on a screen 750 high
  bool turns = false;             // it moves them about the middle of their mesh, so none gets further from it
  bool isSoft = false;            // it has no edges that need several samples a pixel
  bool usesTime = false;          // and so looks different in every frame
  bool hidesBehindScenery = true;
  struct Value {
    std::string name;
    Vector4 value;
  };
  std::vector<Value> values;  // of what a material doesn't set

  // By its path there without extension; absent when there is none, which is logged once.
  static const ShaderSource* Find(std::string_view name);
  static const ShaderSource& Plain();  // the picture in its colour
};

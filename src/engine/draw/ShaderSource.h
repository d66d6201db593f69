#pragma once
#include <cmath>
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/Transform.h"

// A material's shader from `resources/Shaders/`, whose README describes the format. Meshes and panels use the same
// ones.
struct ShaderSource {
  enum class Blend { None, Alpha, Add };
  std::string text;
  int queue = 2000;  // lower queues are drawn first; from 2501 on, items are drawn back to front
  Blend blend = Blend::None;
  bool testsDepth = true, writesDepth = true, writesColor = true;
  bool showsBothSides = false;
  bool showsOnlyShadows = false;  // isn't drawn where no shadow can fall
  bool moves = false;             // moves the vertices of meshes
  float reach = INFINITY;         // how far at most: `_Width` plus this many pixels, on a screen 750 high
  bool turns = false;             // turns vertices about their mesh's centre, so they get no farther from it
  bool isSoft = false;            // has no edges that need multisampling
  bool usesTime = false;          // looks different in every frame
  bool hidesBehindScenery = true;
  struct Value {
    std::string name;
    Vector4 value;
  };
  std::vector<Value> values;  // defaults for values that a material doesn't set

  // By its path in that folder, without extension; null if there is none, which is logged once.
  static const ShaderSource* Find(std::string_view name);
  static const ShaderSource& Plain();  // the texture in the material's colour
};

#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "engine/animation/AnimationClip.h"
#include "engine/animation/Skin.h"
#include "engine/draw/Mesh.h"
#include "engine/models/ModelValues.h"

// The contents of a binary glTF 2.0 file (.glb) in the engine's axes: x is mirrored, and the front stays +z. All
// indices in here are valid or `none`.
struct Model {
  static constexpr int none = -1;

  struct Node {
    std::string name;
    int parent = none;  // index of an earlier node
    Vector3 position{0}, scale{1};
    Quaternion rotation{1, 0, 0, 0};
    int shape = none;
    ModelValues values;
  };
  struct Shape {
    MeshData mesh;
    std::vector<int> looks;  // one for each part; none: plain white
    Skin skin;
  };
  struct Look {
    std::string name;
    Color color;
    int image = none;
  };
  struct Image {
    std::string name, file;  // if `file` is empty, `name` is a picture beside the model
  };

  std::vector<Node> nodes;
  std::vector<Shape> shapes;
  std::vector<Look> looks;
  std::vector<Image> images;
  std::vector<AnimationClip> clips;

  // Returns nothing if the file is damaged or too large. Never opens files or addresses that it names.
  static std::optional<Model> Read(std::string_view file, std::string* fault = nullptr);
};

#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "engine/animation/AnimationClip.h"
#include "engine/animation/Skin.h"
#include "engine/draw/Mesh.h"
#include "engine/models/ModelValues.h"

// What a binary glTF 2.0 file (.glb) holds, in the engine's axes: its x is turned round, so its front stays +z. Every
// number in here that stands for something else leads to something that is there.
struct Model {
  static constexpr int none = -1;

  struct Node {
    std::string name;
    int parent = none;  // an earlier node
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
    std::string name, file;  // without a file the name is that of a picture beside the model
  };

  std::vector<Node> nodes;
  std::vector<Shape> shapes;
  std::vector<Look> looks;
  std::vector<Image> images;
  std::vector<AnimationClip> clips;

  // Nothing when the file is damaged or too large. No file or address that it names is ever opened.
  static std::optional<Model> Read(std::string_view file, std::string* fault = nullptr);
};

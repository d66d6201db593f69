#pragma once
#include <cstdint>
#include <vector>

#include "engine/device/MemoryInUse.h"
#include "engine/draw/CardName.h"
#include "engine/draw/Color.h"
#include "engine/object/Object.h"
#include "engine/object/Transform.h"

struct Bounds {
  Vector3 min{0, 0, 0}, max{0, 0, 0};
  Vector3 Center() const { return (min + max) * 0.5f; }
  Vector3 Size() const { return max - min; }
};

// All vectors but `positions` may be empty. The front of a triangle is the side from which its corners run clockwise.
struct MeshData {
  std::vector<Vector3> positions, normals;
  std::vector<Vector2> coordinates;  // in the texture, y up
  std::vector<Color> colors;
  enum class Kind { Triangles, Lines };
  struct Part {  // drawn with a material of its own
    std::vector<std::uint32_t> indices;
    Kind kind = Kind::Triangles;
  };
  std::vector<Part> parts;

  // Smooth where triangles share a corner.
  void ComputeNormals();
};

// A mesh on the graphics card. Changes are uploaded when it is next drawn.
class Mesh final : public Object {
 public:
  explicit Mesh(MeshData data = {});
  ~Mesh() override;

  const MeshData& Data() const { return data; }
  MeshData& Change();
  const Bounds& Extent() const;

  void Draw(std::size_t part);  // with the shader that is in use

 private:
  void Send();
  void CountMemory(std::size_t onCard);

  MeshData data;
  MemoryShare memory{MemoryFor::Meshes};
  mutable Bounds bounds;
  mutable bool measured = false;
  bool sent = false;
  CardVertexArray array;
  CardBuffer vertices, indices;
  struct Range {
    int first = 0, count = 0;
  };
  std::vector<Range> ranges;
};

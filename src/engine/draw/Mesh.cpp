#include "engine/draw/Mesh.h"

#include <cstddef>
#include <epoxy/gl.h>

#include "engine/draw/Graphics.h"
#include "engine/draw/LoadedObjects.h"
#include "engine/object/Log.h"

void MeshData::ComputeNormals() {
  normals.assign(positions.size(), Vector3(0));
  for (const Part& part : parts) {
    if (part.kind != Kind::Triangles) continue;
    for (std::size_t i = 0; i + 2 < part.indices.size(); i += 3) {
      const std::uint32_t a = part.indices[i], b = part.indices[i + 1], c = part.indices[i + 2];
      if (std::max({a, b, c}) >= positions.size()) continue;
      const Vector3 normal = glm::cross(positions[b] - positions[a], positions[c] - positions[a]);  // weighted by area
      for (const std::uint32_t corner : {a, b, c}) normals[corner] += normal;
    }
  }
  for (Vector3& normal : normals) {
    const float length = glm::length(normal);
    normal = length > 0 ? normal / length : Vector3(0, 1, 0);
  }
}

Mesh::Mesh(MeshData data) : data(std::move(data)) {
  NoteLoaded(this);
  CountMemory(0);
}
Mesh::~Mesh() { NoteGone(this); }

void Mesh::CountMemory(std::size_t onCard) {
  const auto bytes = [](const auto& all) { return all.size() * sizeof(all[0]); };
  std::size_t inMemory = bytes(data.positions) + bytes(data.normals) + bytes(data.coordinates) + bytes(data.colors);
  for (const MeshData::Part& part : data.parts) inMemory += bytes(part.indices);
  memory.Set(inMemory + onCard);
}

MeshData& Mesh::Change() {
  sent = measured = false;
  return data;
}

const Bounds& Mesh::Extent() const {
  if (measured) return bounds;
  measured = true;
  bounds = {};
  if (data.positions.empty()) return bounds;
  bounds = {data.positions.front(), data.positions.front()};
  for (const Vector3& position : data.positions) {
    bounds = {glm::min(bounds.min, position), glm::max(bounds.max, position)};
  }
  return bounds;
}

namespace {
struct Vertex {
  Vector3 position, normal{0, 1, 0};
  Vector2 coordinate{0, 0};
  std::uint32_t color = 0xffffffff;
};
}  // namespace

void Mesh::Send() {
  std::vector<Vertex> all(data.positions.size());
  for (std::size_t i = 0; i < all.size(); ++i) {
    all[i].position = data.positions[i];
    if (i < data.normals.size()) all[i].normal = data.normals[i];
    if (i < data.coordinates.size()) all[i].coordinate = data.coordinates[i];
    if (i < data.colors.size()) all[i].color = data.colors[i].ToBytes();
  }
  std::vector<std::uint32_t> order;
  ranges.clear();
  for (const MeshData::Part& part : data.parts) {
    const bool sound = std::ranges::all_of(part.indices, [&](std::uint32_t index) { return index < all.size(); });
    if (!sound) Log(LogLevel::Error, "A mesh names corners that it doesn't have: that part isn't drawn.");
    ranges.push_back({int(order.size()), sound ? int(part.indices.size()) : 0});
    if (sound) order.insert(order.end(), part.indices.begin(), part.indices.end());
  }
  glBindBuffer(GL_ARRAY_BUFFER, *vertices);
  glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(all.size() * sizeof(Vertex)), all.data(), GL_STATIC_DRAW);
  glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, *indices);
  glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(order.size() * sizeof(std::uint32_t)), order.data(), GL_STATIC_DRAW);
  CountMemory(all.size() * sizeof(Vertex) + order.size() * sizeof(std::uint32_t));
  sent = true;
}

void Mesh::Draw(std::size_t part) {
  if (!array.IsLive()) {
    glBindVertexArray(array.Make());
    glBindBuffer(GL_ARRAY_BUFFER, vertices.Make());
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indices.Make());
    const auto field = [](GLuint place, int count, GLenum type, GLboolean toOne, std::size_t offset) {
      glEnableVertexAttribArray(place);
      glVertexAttribPointer(place, count, type, toOne, sizeof(Vertex), reinterpret_cast<const void*>(offset));
    };
    field(0, 3, GL_FLOAT, GL_FALSE, offsetof(Vertex, position));
    field(1, 3, GL_FLOAT, GL_FALSE, offsetof(Vertex, normal));
    field(2, 2, GL_FLOAT, GL_FALSE, offsetof(Vertex, coordinate));
    field(3, 4, GL_UNSIGNED_BYTE, GL_TRUE, offsetof(Vertex, color));
    sent = false;
  }
  glBindVertexArray(*array);
  if (!sent) Send();
  if (part >= ranges.size() || ranges[part].count == 0) return;
  glDrawElements(data.parts[part].kind == MeshData::Kind::Lines ? GL_LINES : GL_TRIANGLES, ranges[part].count,
                 GL_UNSIGNED_INT,
                 reinterpret_cast<const void*>(std::size_t(ranges[part].first) * sizeof(std::uint32_t)));
  ++Graphics::Now().counts.drawCalls;
}

/*
 * Builds binary glTF files in memory. Triangles() writes the JSON and the corner positions,
 * Bytes() turns numbers into raw bytes, and File() joins both parts behind a header.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

// Small model files for tests.
namespace Glb {
template <class T>
std::string Bytes(const std::vector<T>& numbers) {
  // Copies the numbers in the machine's byte order, which must be little-endian for glTF.
  return {reinterpret_cast<const char*>(numbers.data()), numbers.size() * sizeof(T)};
}

inline std::string File(std::string json, const std::string& data) {
  // Chunks must be multiples of four bytes long, so the JSON is filled up with spaces: 61
  // characters become 64. The data isn't filled up; callers pass a suitable length.
  json.resize((json.size() + 3) / 4 * 4, ' ');
  const auto number = [](std::size_t value) { return Bytes<std::uint32_t>({std::uint32_t(value)}); };
  // 28 is the 12 bytes of the file header and 8 for the head of each of the two chunks.
  return "glTF" + number(2) + number(28 + json.size() + data.size()) + number(json.size()) + "JSON" + json +
         number(data.size()) + std::string("BIN\0", 4) + data;
}

// An object with one triangle for each name, in a material of the same name.
inline std::string Triangles(const std::vector<std::string>& names) {
  // Names go into the JSON unescaped, so they must not contain quotes or backslashes. All meshes
  // share the same 36 bytes of positions.
  std::string roots, nodes, meshes, materials;
  for (std::size_t i = 0; i < names.size(); ++i) {
    const std::string comma = i ? "," : "", number = std::to_string(i);
    roots += comma + number;
    nodes += comma + R"({"name":")" + names[i] + R"(","mesh":)" + number + "}";
    meshes += comma + R"({"primitives":[{"attributes":{"POSITION":0},"material":)" + number + "}]}";
    materials += comma + R"({"name":")" + names[i] + R"("})";
  }
  return File(R"({"asset":{"version":"2.0"},"scenes":[{"nodes":[)" + roots + R"(]}],"nodes":[)" + nodes +
                  R"(],"meshes":[)" + meshes + R"(],"materials":[)" + materials + R"(],"buffers":[{"byteLength":36}],
                  "bufferViews":[{"buffer":0,"byteLength":36}],
                  "accessors":[{"bufferView":0,"componentType":5126,"count":3,"type":"VEC3"}]})",
              Bytes<float>({0, 0, 0, 0, 1, 0, 1, 0, 2}));
}
}  // namespace Glb

#include "engine/draw/Model.h"

#include "engine/data/Conversion.h"

namespace {
std::string_view NextWord(std::string_view& line) {
  line.remove_prefix(std::min(line.find_first_not_of(" \t\r"), line.size()));
  const std::string_view word = line.substr(0, line.find_first_of(" \t\r"));
  line.remove_prefix(word.size());
  return word;
}

class ModelReader {
 public:
  bool ReadLine(std::string_view line) {
    const std::string_view kind = NextWord(line);
    if (kind == "v") return ReadVector(line, positions);
    if (kind == "vn") return ReadVector(line, normals);
    if (kind == "vt") return ReadVector(line, coordinates);
    if (kind == "usemtl") material = NextWord(line);
    if (kind == "o") {
      Finish();
      model.name = NextWord(line);
    }
    return kind != "f" || ReadFace(line);
  }

  std::vector<Model> TakeAll() {
    Finish();
    return std::move(models);
  }

 private:
  void Finish() {
    if (!model.mesh.parts.empty()) {
      if (normals.empty()) model.mesh.ComputeNormals();
      models.push_back(std::move(model));
    }
    model = {};
    corners.clear();
  }

  template <class Vector>
  static bool ReadVector(std::string_view line, std::vector<Vector>& into) {
    Vector& value = into.emplace_back(0);
    for (int i = 0; i < Vector::length(); ++i) {
      if (!ReadText(NextWord(line), value[i])) return false;
    }
    if constexpr (Vector::length() == 3) value.z = -value.z;  // its files are right-handed
    return true;
  }

  // "7/3/2": position, texture, normal, counted from 1, or back from the newest.
  bool ReadCorner(std::string_view word, std::uint32_t& corner) {
    std::array<int, 3> numbers{};
    const std::size_t counts[] = {positions.size(), coordinates.size(), normals.size()};
    for (std::size_t i = 0; i < 3 && !word.empty(); ++i) {
      const std::string_view text = word.substr(0, word.find('/'));
      word.remove_prefix(std::min(text.size() + 1, word.size()));
      if (text.empty()) continue;
      int& number = numbers[i];
      if (!ReadText(text, number)) return false;
      if (number < 0) number += int(counts[i]) + 1;
      if (number < 1 || std::size_t(number) > counts[i]) return false;
    }
    if (!numbers[0]) return false;
    const auto [known, isNew] = corners.emplace(numbers, std::uint32_t(corners.size()));
    corner = known->second;
    if (!isNew) return true;
    MeshData& mesh = model.mesh;
    mesh.positions.push_back(positions[std::size_t(numbers[0] - 1)]);
    if (!coordinates.empty()) {
      mesh.coordinates.push_back(numbers[1] ? coordinates[std::size_t(numbers[1] - 1)] : Vector2(0));
    }
    if (!normals.empty()) {
      mesh.normals.push_back(numbers[2] ? normals[std::size_t(numbers[2] - 1)] : Vector3(0, 1, 0));
    }
    return true;
  }

  bool ReadFace(std::string_view line) {
    if (model.materials.empty() || model.materials.back() != material) {
      model.materials.push_back(material);
      model.mesh.parts.emplace_back();
    }
    std::vector<std::uint32_t> face;
    for (auto word = NextWord(line); !word.empty(); word = NextWord(line)) {
      if (!ReadCorner(word, face.emplace_back())) return false;
    }
    auto& indices = model.mesh.parts.back().indices;
    for (std::size_t i = 2; i < face.size(); ++i) indices.insert(indices.end(), {face[0], face[i - 1], face[i]});
    return face.size() >= 3;
  }

  std::vector<Model> models;
  Model model;           // being read
  std::string material;  // of the faces that follow
  std::vector<Vector3> positions, normals;
  std::vector<Vector2> coordinates;
  std::map<std::array<int, 3>, std::uint32_t> corners;
};
}  // namespace

std::vector<Model> Model::Read(std::string_view text) {
  ModelReader reader;
  while (!text.empty()) {
    const std::string_view line = text.substr(0, text.find('\n'));
    text.remove_prefix(std::min(line.size() + 1, text.size()));
    if (!reader.ReadLine(line)) return {};
  }
  return reader.TakeAll();
}

/*
 * Turns the text of a model file into a list of models, one line at a time. Positions, normals,
 * texture coordinates and bones gather in lists for the whole file, because faces refer to them by
 * number across objects. Each face copies the corners it uses into the current model, and Finish
 * moves that model into the result at the next `o` line or at the end. A line that can't be read
 * makes the whole result empty.
 */
#include "engine/draw/Model.h"

#include "engine/data/Conversion.h"

namespace {
// Cuts the next word off the front of `line`; at the end it returns an empty one. Since \r counts
// as a blank, files with Windows line ends read the same.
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
    if (kind == "bone") return ReadBone(line);
    if (kind == "hold") return ReadHold(line);
    if (kind == "usemtl") material = NextWord(line);
    if (kind == "o") {
      Finish();
      model.name = NextWord(line);
    }
    // Unknown kinds, comments and blank lines are skipped without failing.
    return kind != "f" || ReadFace(line);
  }

  std::vector<Model> TakeAll() {
    Finish();
    if (models.empty() && !bones.empty()) models.push_back({.skin = {.bones = bones}});  // a skeleton
    return std::move(models);
  }

 private:
  // An object without faces leaves nothing. Corner numbers start again at 0 in the next mesh, so
  // `corners` is cleared, while the file's lists and the material carry on.
  void Finish() {
    if (!model.mesh.parts.empty()) {
      if (model.mesh.normals.empty()) model.mesh.ComputeNormals();
      model.skin.bones = bones;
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

  bool ReadBone(std::string_view line) {
    Skin::Bone& bone = bones.emplace_back();
    bone.name = NextWord(line);
    bone.parent = NextWord(line);
    // A name alone is enough, but a parent must be followed by three numbers.
    if (bone.parent.empty()) return !bone.name.empty();
    std::vector<Vector3> place;
    if (!ReadVector(line, place)) return false;
    bone.position = place.front();
    return true;
  }
  bool ReadHold(std::string_view line) {
    if (positions.empty()) return false;
    // Earlier positions without a `hold` line get empty holds, so the last entry belongs to the
    // newest position.
    holds.resize(positions.size());
    Skin::Hold& hold = holds.back();
    for (std::size_t i = 0; i < hold.bones.size(); ++i) {
      const std::string_view number = NextWord(line);
      if (number.empty()) return i > 0;
      std::uint16_t& bone = hold.bones[i];
      // Bones must be named before a hold refers to them. They are stored from 0: `hold 1 0.75 2
      // 0.25` gives bones 0 and 1.
      if (!ReadText(number, bone) || bone < 1 || bone > bones.size()) return false;
      --bone;
      if (!ReadText(NextWord(line), hold.shares[i])) return false;
    }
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
      // With 10 positions, -1 becomes 10, the newest.
      if (number < 0) number += int(counts[i]) + 1;
      if (number < 1 || std::size_t(number) > counts[i]) return false;
    }
    if (!numbers[0]) return false;
    // Corners with the same three numbers share one vertex. A new one gets the next index, which
    // is the number of positions the mesh has so far.
    const auto [known, isNew] = corners.emplace(numbers, std::uint32_t(corners.size()));
    corner = known->second;
    if (!isNew) return true;
    MeshData& mesh = model.mesh;
    mesh.positions.push_back(positions[std::size_t(numbers[0] - 1)]);
    // What only some corners have, the others have in its plainest form.
    const auto add = [&mesh](const auto& values, int number, auto& into, const auto& plain) {
      if (values.empty()) return;
      into.resize(mesh.positions.size(), plain);
      if (number) into.back() = values[std::size_t(number - 1)];
    };
    // Positions read since the last `hold` line need an entry as well, because `add` looks it up
    // by their number.
    if (!holds.empty()) holds.resize(positions.size());
    add(holds, numbers[0], model.skin.holds, Skin::Hold());
    add(coordinates, numbers[1], mesh.coordinates, Vector2(0));
    add(normals, numbers[2], mesh.normals, Vector3(0, 1, 0));
    return true;
  }

  bool ReadFace(std::string_view line) {
    // A part begins with the first face after a change of material, so materials and parts stay
    // equally long. Faces in red, blue and red again give three parts.
    if (model.materials.empty() || model.materials.back() != material) {
      model.materials.push_back(material);
      model.mesh.parts.emplace_back();
    }
    std::vector<std::uint32_t> face;
    for (auto word = NextWord(line); !word.empty(); word = NextWord(line)) {
      if (!ReadCorner(word, face.emplace_back())) return false;
    }
    // A fan around the first corner: 0 1 2 3 becomes 0 2 1 and 0 3 2.
    auto& indices = model.mesh.parts.back().indices;
    // They run counter-clockwise where they are seen.
    for (std::size_t i = 2; i < face.size(); ++i) indices.insert(indices.end(), {face[0], face[i], face[i - 1]});
    return face.size() >= 3;
  }

  std::vector<Model> models;
  Model model;           // being read
  std::string material;  // of the faces that follow
  std::vector<Vector3> positions, normals;
  std::vector<Vector2> coordinates;
  std::vector<Skin::Bone> bones;
  std::vector<Skin::Hold> holds;  // of the positions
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

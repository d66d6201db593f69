#include "engine/models/Model.h"

#include <cstring>
#include <glm/gtc/type_ptr.hpp>
#include <numeric>

#include "engine/models/GltfFile.h"

namespace {
constexpr int deepestNode = 100;
constexpr std::size_t costOfObject = 500;  // what an object counts for in `GltfFile::Spend`

// The file's axes are right-handed, the engine's left-handed.
Vector3 PlaceFromFile(const Vector3& place) { return {-place.x, place.y, place.z}; }
Quaternion TurnFromFile(const Vector4& turn) { return glm::normalize(Quaternion(turn.w, turn.x, -turn.y, -turn.z)); }
Matrix4 MatrixFromFile(const Matrix4& matrix) {
  Matrix4 mirror(1);
  mirror[0][0] = -1;
  return mirror * matrix * mirror;
}
// The file's colours are linear, the engine's are screen values.
Color ColorFromFile(const Vector4& color) {
  const Vector4 light = glm::clamp(color, 0.0f, 1.0f);
  const Vector3 shown = glm::pow(Vector3(light), Vector3(1 / 2.2f));
  return {shown.r, shown.g, shown.b, light.a};
}

float FiniteFloat(double number) {
  GltfFile::Expect(std::abs(number) <= std::numeric_limits<float>::max(), "a number is too large");
  return float(number);
}
template <class T>
T FromList(const std::vector<double>& numbers, T value) {
  if (numbers.size() != sizeof(T) / sizeof(float)) return value;
  std::ranges::transform(numbers, glm::value_ptr(value), FiniteFloat);
  return value;
}

ModelValues ValuesFromFile(const tinygltf::Value& extras) {
  ModelValues values;
  for (const std::string& name : extras.Keys()) {
    const tinygltf::Value& value = extras.Get(name);
    if (value.IsString()) {
      values.all[name] = value.Get<std::string>();
    } else if (value.IsBool()) {
      values.all[name] = value.Get<bool>() ? 1.0f : 0.0f;
    } else if (value.IsNumber()) {
      values.all[name] = FiniteFloat(value.GetNumberAsDouble());
    } else if (value.ArrayLen() == 3) {
      const auto at = [&](int i) { return FiniteFloat(value.Get(i).GetNumberAsDouble()); };
      values.all[name] = Vector3(at(0), at(1), at(2));
    }
  }
  return values;
}

void PlaceNode(const tinygltf::Node& from, Model::Node& node) {
  if (from.matrix.empty()) {
    node.position = PlaceFromFile(FromList(from.translation, Vector3(0)));
    node.rotation = TurnFromFile(FromList(from.rotation, Vector4(0, 0, 0, 1)));
    node.scale = FromList(from.scale, Vector3(1));
    return;
  }
  const Matrix4 matrix = MatrixFromFile(FromList(from.matrix, Matrix4(1)));
  glm::mat3 turn(matrix);
  const float side = glm::determinant(turn) < 0 ? -1 : 1;
  node.position = matrix[3];
  for (int axis = 0; axis < 3; ++axis) {
    node.scale[axis] = glm::length(turn[axis]) * side;
    if (node.scale[axis] != 0) turn[axis] /= node.scale[axis];
  }
  node.rotation = glm::normalize(glm::quat_cast(turn));
}

class ModelReader {
 public:
  explicit ModelReader(std::string_view bytes) : file(bytes), isUsed(file->nodes.size()) {}

  Model Read() {
    ReadLooks();
    for (const int root : GltfFile::At(file->scenes, std::max(file->defaultScene, 0)).nodes) {
      ReadNode(root, Model::none, 0);
    }
    for (const tinygltf::Animation& animation : file->animations) model.clips.push_back(ReadClip(animation));
    return std::move(model);
  }

 private:
  template <class T>
  std::vector<T> Elements(int accessor) {
    const std::vector<float> numbers = file.Numbers(accessor, sizeof(T) / sizeof(float));
    std::vector<T> elements(numbers.size() * sizeof(float) / sizeof(T));
    std::memcpy(static_cast<void*>(elements.data()), numbers.data(), numbers.size() * sizeof(float));
    return elements;
  }
  const std::string& NameOfNode(int index) {
    const std::string& name = GltfFile::At(file->nodes, index).name;
    file.Spend(name.size() + 20);
    return name;
  }

  void ReadLooks() {
    for (const tinygltf::Image& image : file->images) {
      model.images.push_back({image.name, image.bufferView < 0 ? "" : std::string(file.Bytes(image.bufferView))});
    }
    for (const tinygltf::Material& material : file->materials) {
      const auto& surface = material.pbrMetallicRoughness;
      Model::Look look{material.name, ColorFromFile(FromList(surface.baseColorFactor, Vector4(1)))};
      if (surface.baseColorTexture.index >= 0) {
        look.image = GltfFile::At(file->textures, surface.baseColorTexture.index).source;
        GltfFile::At(model.images, look.image);
      }
      model.looks.push_back(std::move(look));
    }
  }

  void ReadNode(int index, int parent, int depth) {
    const tinygltf::Node& from = GltfFile::At(file->nodes, index);
    GltfFile::Expect(!isUsed[std::size_t(index)] && depth < deepestNode, "its nodes are no tree");
    isUsed[std::size_t(index)] = true;
    file.Spend(costOfObject);
    Model::Node node{.name = from.name, .parent = parent, .values = ValuesFromFile(from.extras)};
    PlaceNode(from, node);
    if (from.mesh >= 0) node.shape = ShapeFor(from.mesh, from.skin);
    const int number = int(model.nodes.size());
    model.nodes.push_back(std::move(node));
    for (const int child : from.children) ReadNode(child, number, depth + 1);
  }

  int ShapeFor(int mesh, int skin) {
    const auto& primitives = GltfFile::At(file->meshes, mesh).primitives;
    file.Spend(primitives.size());
    const auto [known, isNew] = shapeNumbers.try_emplace({mesh, skin}, int(model.shapes.size()));
    if (!isNew) return known->second;
    Model::Shape shape;
    if (skin >= 0) shape.skin.bones = ReadBones(GltfFile::At(file->skins, skin));
    bool hasNormals = true;
    for (const tinygltf::Primitive& primitive : primitives) {
      ReadPart(primitive, shape);
      hasNormals &= primitive.attributes.contains("NORMAL");
    }
    if (!hasNormals) shape.mesh.ComputeNormals();
    model.shapes.push_back(std::move(shape));
    return known->second;
  }

  std::vector<Skin::Bone> ReadBones(const tinygltf::Skin& skin) {
    const auto binds = skin.inverseBindMatrices < 0 ? std::vector(skin.joints.size(), Matrix4(1))
                                                    : Elements<Matrix4>(skin.inverseBindMatrices);
    GltfFile::Expect(!skin.joints.empty() && skin.joints.size() <= 0xffff && binds.size() >= skin.joints.size(),
                     "a skin lacks joints or their poses");
    std::vector<Skin::Bone> bones;
    for (const int joint : skin.joints) bones.push_back({NameOfNode(joint), MatrixFromFile(binds[bones.size()])});
    return bones;
  }

  // Returns one element per vertex, or none if the part doesn't have this attribute.
  template <class T>
  std::vector<T> Attribute(const tinygltf::Primitive& primitive, const char* name, std::size_t corners) {
    const auto found = primitive.attributes.find(name);
    if (found == primitive.attributes.end()) return {};
    auto elements = Elements<T>(found->second);
    GltfFile::Expect(elements.size() == corners, "the attributes of a mesh differ in length");
    return elements;
  }

  void ReadPart(const tinygltf::Primitive& primitive, Model::Shape& shape) {
    GltfFile::Expect(primitive.mode == TINYGLTF_MODE_TRIANGLES, "a mesh isn't made of triangles");
    GltfFile::Expect(primitive.attributes.contains("POSITION"), "a mesh has no corners");
    MeshData& mesh = shape.mesh;
    const std::size_t first = mesh.positions.size();
    for (const Vector3& place : Elements<Vector3>(primitive.attributes.at("POSITION"))) {
      mesh.positions.push_back(PlaceFromFile(place));
    }
    const std::size_t end = mesh.positions.size(), corners = end - first;
    for (const Vector3& normal : Attribute<Vector3>(primitive, "NORMAL", corners)) {
      mesh.normals.push_back(PlaceFromFile(normal));
    }
    for (const Vector2& at : Attribute<Vector2>(primitive, "TEXCOORD_0", corners)) {
      mesh.coordinates.emplace_back(at.x, 1 - at.y);
    }
    ReadColors(primitive, corners, mesh);
    mesh.normals.resize(end, Vector3(0, 1, 0));
    mesh.coordinates.resize(end, Vector2(0));
    mesh.colors.resize(end, colors::White);
    if (!shape.skin.bones.empty()) ReadHolds(primitive, corners, shape.skin);

    mesh.parts.push_back({ReadTriangles(primitive, first, corners)});
    if (primitive.material >= 0) GltfFile::At(model.looks, primitive.material);
    shape.looks.push_back(std::max(primitive.material, Model::none));
  }

  void ReadColors(const tinygltf::Primitive& primitive, std::size_t corners, MeshData& mesh) {
    const char* name = "COLOR_0";
    if (primitive.attributes.contains(name) && file.WidthOf(primitive.attributes.at(name)) == 3) {
      for (const auto& one : Attribute<Vector3>(primitive, name, corners))
        mesh.colors.push_back(ColorFromFile({one, 1}));
    } else {
      for (const auto& one : Attribute<Vector4>(primitive, name, corners)) mesh.colors.push_back(ColorFromFile(one));
    }
  }

  void ReadHolds(const tinygltf::Primitive& primitive, std::size_t corners, Skin& skin) {
    const auto joints = Attribute<Vector4>(primitive, "JOINTS_0", corners);
    const auto weights = Attribute<Vector4>(primitive, "WEIGHTS_0", corners);
    GltfFile::Expect(!joints.empty() && !weights.empty(), "a skinned mesh lacks joints or weights");
    for (std::size_t i = 0; i < corners; ++i) {
      const Vector4 shares = glm::clamp(weights[i], 0.0f, 1.0f);
      const float sum = shares.x + shares.y + shares.z + shares.w;
      Skin::Hold& hold = skin.holds.emplace_back();
      for (int k = 0; k < 4; ++k) {
        GltfFile::Expect(joints[i][k] >= 0 && joints[i][k] < float(skin.bones.size()), "a corner's joint isn't there");
        hold.bones[std::size_t(k)] = std::uint16_t(joints[i][k]);
        hold.shares[std::size_t(k)] = sum > 0 ? shares[k] / sum : float(k == 0);
      }
    }
  }

  std::vector<std::uint32_t> ReadTriangles(const tinygltf::Primitive& primitive, std::size_t first,
                                           std::size_t corners) {
    std::vector<std::uint32_t> indices;
    if (primitive.indices < 0) {
      indices.resize(corners);
      std::iota(indices.begin(), indices.end(), std::uint32_t(first));
    } else {
      for (const float index : file.Numbers(primitive.indices, 1)) {
        GltfFile::Expect(index >= 0 && index < float(corners), "a triangle's corner isn't there");
        indices.push_back(std::uint32_t(first) + std::uint32_t(index));
      }
    }
    GltfFile::Expect(indices.size() % 3 == 0, "a triangle is cut off");
    // The engine's triangles run clockwise, those of the file counter-clockwise.
    for (std::size_t i = 0; i < indices.size(); i += 3) std::swap(indices[i + 1], indices[i + 2]);
    return indices;
  }

  // Cubic splines are read without their tangents, as linear curves.
  template <class Stored, class T, class Convert>
  void ReadKeys(const tinygltf::AnimationSampler& sampler, AnimationKeys<T>& keys, const Convert& convert) {
    keys = {.times = file.Numbers(sampler.input, 1), .isStepped = sampler.interpolation == "STEP"};
    GltfFile::Expect(std::ranges::is_sorted(keys.times) && keys.times.front() >= 0, "a clip's times run backwards");
    const std::size_t each = sampler.interpolation == "CUBICSPLINE" ? 3 : 1;
    const std::vector<Stored> values = Elements<Stored>(sampler.output);
    GltfFile::Expect(values.size() == keys.times.size() * each, "a clip's times and values differ in number");
    for (std::size_t i = each / 2; i < values.size(); i += each) keys.values.push_back(convert(values[i]));
  }

  AnimationClip ReadClip(const tinygltf::Animation& animation) {
    file.Spend(costOfObject + file->nodes.size());
    AnimationClip clip = AnimationClip::Described(animation.name, ValuesFromFile(animation.extras));
    for (const tinygltf::AnimationChannel& channel : animation.channels) {
      const tinygltf::AnimationSampler& sampler = GltfFile::At(animation.samplers, channel.sampler);
      AnimationClip::Track& track = clip.tracks[NameOfNode(channel.target_node)];
      if (channel.target_path == "rotation") ReadKeys<Vector4>(sampler, track.rotations, TurnFromFile);
      if (channel.target_path == "translation") ReadKeys<Vector3>(sampler, track.positions, PlaceFromFile);
      clip.length = std::max({clip.length, track.rotations.End(), track.positions.End()});
    }
    return clip;
  }

  GltfFile file;
  Model model;
  std::vector<bool> isUsed;                         // one per node of the file
  std::map<std::pair<int, int>, int> shapeNumbers;  // by the file's mesh and skin
};
}  // namespace

std::optional<Model> Model::Read(std::string_view file, std::string* fault) {
  try {
    return ModelReader(file).Read();
  } catch (const std::exception& error) {  // the library throws on some damage, too
    if (fault) *fault = error.what();
    return {};
  }
}

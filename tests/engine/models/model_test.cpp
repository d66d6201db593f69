/*
 * Checks the reading of binary glTF files with one small skinned model, given as JSON and matching
 * bytes. Model::Read() returns the data or nothing, LoadedModel makes objects from it, and
 * SkinnedMesh::PoseAll() bends their meshes after the bones have moved. The tests for bad files
 * replace a piece of armJson by searching for its exact text, so a change of its wording or
 * spacing has to be made there, too.
 */
#include "engine/models/Model.h"

#include <fstream>
#include <gtest/gtest.h>

#include "Paths.h"
#include "engine/animation/Animator.h"
#include "engine/animation/SkinnedMesh.h"
#include "engine/data/Text.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/models/Glb.h"
#include "engine/models/LoadedModel.h"
#include "engine/object/World.h"

namespace {
// A triangle whose last corner is half bound to an arm at x = 1, and a clip that lifts the arm by 2.
const std::string armJson = R"({"asset":{"version":"2.0"},"scenes":[{"nodes":[0,2]}],
  "nodes":[{"name":"body","children":[1]},{"name":"arm","translation":[1,0,0]},{"name":"Sleeve","mesh":0,"skin":0}],
  "meshes":[{"primitives":[{"attributes":{"POSITION":0,"JOINTS_0":1,"WEIGHTS_0":2},"indices":3,"material":0}]}],
  "materials":[{"name":"Cloth"}],"skins":[{"joints":[0,1],"inverseBindMatrices":4}],
  "animations":[{"name":"Lift","extras":{"tag":"Up","event.Halfway":0.5},"samplers":[{"input":5,"output":6}],
    "channels":[{"sampler":0,"target":{"node":1,"path":"translation"}}]}],
  "buffers":[{"byteLength":260}],"bufferViews":[{"buffer":0,"byteLength":260}],
  "accessors":[{"bufferView":0,"componentType":5126,"count":3,"type":"VEC3"},
    {"bufferView":0,"byteOffset":36,"componentType":5121,"count":3,"type":"VEC4"},
    {"bufferView":0,"byteOffset":48,"componentType":5126,"count":3,"type":"VEC4"},
    {"bufferView":0,"byteOffset":96,"componentType":5121,"count":3,"type":"SCALAR"},
    {"bufferView":0,"byteOffset":100,"componentType":5126,"count":2,"type":"MAT4"},
    {"bufferView":0,"byteOffset":228,"componentType":5126,"count":2,"type":"SCALAR"},
    {"bufferView":0,"byteOffset":236,"componentType":5126,"count":2,"type":"VEC3"}]})";
// The pieces lie where the accessors expect them: positions at 0, joints at 36, weights at 48,
// indices at 96, matrices at 100, times at 228 and translations at 236, ending at 260. The 9 fills
// the three indices up to four bytes and is no valid corner.
const std::string armData =
    Glb::Bytes<float>({0, 0, 0, 0, 1, 0, 2, 0, 0}) + Glb::Bytes<std::uint8_t>({0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 0, 0}) +
    Glb::Bytes<float>({1, 0, 0, 0, 1, 0, 0, 0, 0.5f, 0.5f, 0, 0}) + Glb::Bytes<std::uint8_t>({0, 1, 2, 9}) +
    Glb::Bytes<float>({1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1}) +
    Glb::Bytes<float>({1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, -1, 0, 0, 1}) + Glb::Bytes<float>({0, 1, 1, 0, 0, 1, 2, 0});
}  // namespace

TEST(Model, SkinnedMeshFollowsItsBones) {
  World world;
  std::string fault;
  auto model = Model::Read(Glb::File(armJson, armData), &fault);
  ASSERT_TRUE(model) << fault;
  // Reading mirrors the x axis, which turns triangles inside out, so two corners of each are
  // swapped.
  EXPECT_EQ(model->shapes.at(0).mesh.parts.at(0).indices, (std::vector<std::uint32_t>{0, 2, 1}));
  EXPECT_EQ(model->clips.at(0).tag, "Up");

  const LoadedModel loaded(std::move(*model), {});
  // Two instances of one model, of which only one is animated, show that they don't share their
  // bent meshes.
  const auto moved = loaded.Instantiate("moved", nullptr), resting = loaded.Instantiate("resting", nullptr);
  moved->transform.SetPosition({0, 0, 10});
  moved->Find<Animator>()->Play("Lift", 0.5f);
  SkinnedMesh::PoseAll();
  const auto* sleeve = moved->FindInChildren<MeshRenderer>();
  // Halfway through the clip the arm is at y = 1. The corner follows it with weight 0.5 and the
  // resting body with the other 0.5, which gives 0.5. Positions are relative to the object, so its
  // z = 10 doesn't show here.
  EXPECT_EQ(sleeve->mesh->Data().positions[2], Vector3(-2, 0.5f, 0));
  EXPECT_EQ(resting->FindInChildren<MeshRenderer>()->mesh->Data().positions[2], Vector3(-2, 0, 0));

  // x = -1 is the arm's mirrored resting place, so only the height changes: half of 6 is 3.
  moved->FindByName("arm")->transform.SetLocalPosition({-1, 6, 0});
  SkinnedMesh::PoseAll();
  EXPECT_EQ(sleeve->WorldExtent().max, Vector3(0, 3, 10));
  EXPECT_EQ(sleeve->caster->Data().positions[2].y, 3);  // the mesh that casts the shadow bends, too
}

TEST(Model, RejectsFilesWithInvalidOffsetsOrIndices) {
  // Each pair is a piece of armJson and its replacement, which alone must make the file invalid.
  // Moving the view by 4 ends it at 264 of 260 bytes, and a stride of 252 puts a third corner at
  // 504. Index offset 97 reads 1, 2, 9, though there are only three corners. The children [1,0]
  // make a node its own child, and the deep brackets would exhaust the stack of a reader that
  // recurses without a limit.
  const std::pair<std::string, std::string> damages[] = {
      {R"("byteOffset":236)", R"("byteOffset":240)"},                         // an accessor beyond its view
      {R"("count":3,"type":"VEC3")", R"("count":4000000000,"type":"VEC3")"},  // an accessor longer than any view
      {R"({"buffer":0,"byteLength":260})", R"({"buffer":0,"byteOffset":4,"byteLength":260})"},
      {R"({"buffer":0,"byteLength":260})", R"({"buffer":0,"byteStride":252,"byteLength":260})"},
      {R"("byteOffset":96)", R"("byteOffset":97)"},  // an index without a vertex
      {R"("joints":[0,1])", R"("joints":[0])"},      // a joint that the skin lacks
      {R"("joints":[0,1])", R"("joints":[0,7])"},
      {R"("count":2,"type":"MAT4")", R"("count":1,"type":"MAT4")"},
      {R"("children":[1])", R"("children":[1,0])"},
      {R"("material":0)", R"("material":1)"},
      {R"("node":1,)", R"("node":3,)"},
      {R"("count":2,"type":"VEC3")", R"("count":1,"type":"VEC3")"},  // fewer values than times
      {R"(,"WEIGHTS_0":2)", ""},
      {R"("tag":"Up")", R"("tag":)" + std::string(100000, '[') + std::string(100000, ']')},
  };
  for (const auto& [sound, damaged] : damages) {
    // If the piece weren't found, nothing would be replaced and the check below would test the
    // wrong thing.
    ASSERT_NE(armJson.find(sound), std::string::npos) << sound;
    EXPECT_FALSE(Model::Read(Glb::File(ReplaceAll(armJson, sound, damaged), armData))) << damaged.substr(0, 60);
  }
  const std::string file = Glb::File(armJson, armData);
  // The lengths in the header now promise four bytes more than there are.
  EXPECT_FALSE(Model::Read(std::string_view(file).substr(0, file.size() - 4)));
}

TEST(Model, DoesNotOpenExternalFiles) {
  const auto path = buildFolder / "model-data.bin";
  std::ofstream(path, std::ios::binary) << armData;
  // The named file exists and has the right bytes, so a reader that opened it would succeed. The
  // built-in data, "none", is too short to stand in for it.
  const std::string naming = R"("buffers":[{"uri":")" + path.string() + R"(",)";
  EXPECT_FALSE(Model::Read(Glb::File(ReplaceAll(armJson, R"("buffers":[{)", naming), "none")));
}

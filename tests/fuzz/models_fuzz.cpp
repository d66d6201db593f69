/*
 * Feeds arbitrary bytes to Model::Read and aborts if an accepted model refers to something outside
 * its own arrays. Input that yields no model ends the run at once. Otherwise nodes, shapes, looks
 * and clips are walked in turn, and a failed expectation calls abort, which a fuzzer records as a
 * crash.
 */
#include <cstdlib>

#include "engine/models/Model.h"

static void Expect(bool holds) {
  if (!holds) std::abort();
}
// The count is cast to int so that the comparison stays signed; an unsigned one would turn a
// negative number into a huge one.
static bool IsNoneOrBelow(int number, std::size_t count) { return number >= Model::none && number < int(count); }

static void Check(const Model& model, const Model::Shape& shape) {
  const std::size_t corners = shape.mesh.positions.size();
  Expect(shape.looks.size() == shape.mesh.parts.size());
  Expect(shape.mesh.normals.size() == corners && shape.mesh.coordinates.size() == corners);
  for (const int look : shape.looks) Expect(IsNoneOrBelow(look, model.looks.size()));
  for (const MeshData::Part& part : shape.mesh.parts) {
    for (const std::uint32_t index : part.indices) Expect(index < corners);
  }
  Expect(shape.skin.holds.empty() || shape.skin.holds.size() == corners);
  for (const Skin::Hold& hold : shape.skin.holds) {
    for (const std::uint16_t bone : hold.bones) Expect(bone < shape.skin.bones.size());
  }
}

// Whatever the file contains, all indices of the model are in range.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  const auto model = Model::Read({data, size});
  if (!model) return 0;
  for (std::size_t i = 0; i < model->nodes.size(); ++i) {
    // With i as the bound, a parent must stand before its child: node 3 may name 0, 1, 2 or none,
    // so the hierarchy has no cycles.
    Expect(IsNoneOrBelow(model->nodes[i].parent, i) && IsNoneOrBelow(model->nodes[i].shape, model->shapes.size()));
  }
  for (const Model::Shape& shape : model->shapes) Check(*model, shape);
  for (const Model::Look& look : model->looks) Expect(IsNoneOrBelow(look.image, model->images.size()));
  for (const AnimationClip& clip : model->clips) {
    for (const auto& [bone, track] : clip.tracks) {
      // The results are dropped: sampling just has to survive whatever tracks the reader lets
      // through.
      track.rotations.At(clip.length / 2, {});
      track.positions.At(clip.length / 2, {});
    }
  }
  return 0;
}

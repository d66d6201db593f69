#pragma once
#include <memory>

#include "engine/draw/Model.h"
#include "engine/object/Component.h"

// Beside a MeshRenderer whose mesh hangs on bones. The mesh shows as it was made, which is how it looks on bones at
// rest.
class SkinnedMesh final : public Component {
 public:
  std::shared_ptr<const Skin> skin;
  std::vector<Weak<GameObject>> bones;  // those of the skin, in its order
};

#pragma once
#include <memory>

#include "engine/object/Component.h"

struct Invitation;

// Attached to the object of a simulated click, to pass an invitation along.
class ClientInvitationEntry final : public Component {
 public:
  void Init(std::shared_ptr<Invitation> carried) { invitation = std::move(carried); }

  std::shared_ptr<Invitation> invitation;
};

#pragma once
#include <memory>

#include "engine/object/Component.h"

struct Invitation;

// On a made-up clicked object, so that the click carries an invitation.
class ClientInvitationEntry final : public Component {
 public:
  void Init(std::shared_ptr<Invitation> carried) { invitation = std::move(carried); }

  std::shared_ptr<Invitation> invitation;
};

#pragma once
#include "avatar/editor/EditAvatarAndApparelCommand.h"

// How the player's avatar looks and what it wears.
class AvatarCustomizationCommand final : public TypedBaseCommand<AvatarCustomizationCommand> {
 public:
  using StartUpView = EditAvatarAndApparelCommand::StartUpView;

  static Ref<AvatarCustomizationCommand> Create(BaseCommand* parent, StartUpView /*view*/, bool /*allowBackKey*/) {
    return TypedBaseCommand::Create(parent);
  }

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "changing the avatar"); }
};

#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "menu/links/NotBuiltFeature.h"

// The avatar and its wardrobe in one screen.
class EditAvatarAndApparelCommand final : public TypedBaseCommand<EditAvatarAndApparelCommand> {
 public:
  enum class StartUpView { Avatar, Apparel };
  enum class CommandResult { None, ZazUraz, CountryClub };  // where the player wants to go next

  static Ref<EditAvatarAndApparelCommand> Create(BaseCommand* parent, StartUpView /*startUpView*/) {
    return TypedBaseCommand::Create(parent);
  }

  CommandResult result = CommandResult::None;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "the wardrobe"); }
};

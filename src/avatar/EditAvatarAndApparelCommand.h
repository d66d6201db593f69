/*
 * Offers the wardrobe as a child command whose run is handed to NotBuiltFeature. Callers read
 * `result`, which is `Back` unless something sets it.
 */
#pragma once
#include "avatar/AvatarCustomizationCommand.h"

// The avatar and its wardrobe in one screen.
class EditAvatarAndApparelCommand final : public TypedBaseCommand<EditAvatarAndApparelCommand> {
 public:
  enum class Result { Back, ZazUraz, CountryClub };

  static Ref<EditAvatarAndApparelCommand> Create(BaseCommand* parent,
                                                 AvatarCustomizationCommand::StartUpView /*view*/) {
    return TypedBaseCommand::Create(parent);
  }

  Result result = Result::Back;

 private:
  // Passes a counted reference to this command.
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "the wardrobe"); }
};

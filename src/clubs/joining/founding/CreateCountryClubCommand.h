#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "engine/draw/Color.h"

class BackdropCoverPanel;

// Founds a club in three pages: name and payment, pictures, invitations. The club exists after the first page, even if
// the player skips the others.
class CreateCountryClubCommand final : public TypedBaseCommand<CreateCountryClubCommand> {
 public:
  enum class Result { UnableToCreateClub, ClubCreated };
  Result result = Result::UnableToCreateClub;

  static Ref<CreateCountryClubCommand> Create(BaseCommand* parent, BackdropCoverPanel* backdrop);

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  void Destroyed() override;

  Weak<BackdropCoverPanel> backdropPanel;
  Color initialColor;  // restored at the end
};

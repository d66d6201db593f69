#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "engine/draw/Color.h"

class BackdropCoverPanel;

// Founds a club: its name and price, its pictures, its first invitations. From the first page on the club exists,
// whatever becomes of the others.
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
  Color initialColor;  // that it had before
};

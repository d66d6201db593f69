/*
 * Runs the pages of founding a club one after another on a recoloured backdrop. Each later page is
 * reached only if the one before it ended with success or Continue, and the backdrop gets its old
 * colour back when the command is destroyed.
 */
#include "clubs/joining/founding/CreateCountryClubCommand.h"

#include "clubs/CCLogic.h"
#include "clubs/joining/founding/CreateCountryClubChoosePhotosCommand.h"
#include "clubs/joining/founding/CreateCountryClubCreateCommand.h"
#include "clubs/joining/founding/CreateCountryClubInviteFriendsCommand.h"
#include "menu/title/BackDropPanel.h"
#include "ui/look/ColorLogic.h"

Ref<CreateCountryClubCommand> CreateCountryClubCommand::Create(BaseCommand* parent, BackdropCoverPanel* backdrop) {
  const auto command = TypedBaseCommand::Create(parent);
  command->backdropPanel = backdrop;
  return command;
}

Routine CreateCountryClubCommand::RunInternal() {
  // Must be read before Init replaces the colour, or Destroyed would restore the wrong one.
  initialColor = backdropPanel->BackgroundColor();
  backdropPanel->Init(ColorLogic::CountryClubs);

  const auto creation = co_await Call(CreateCountryClubCreateCommand::Create(this));
  if (creation->result != CreateCountryClubCreateCommand::Result::ClubCreated) co_return;
  // Set before the later pages run, so that leaving them still reports a founded club.
  result = Result::ClubCreated;

  const auto photos = co_await Call(CreateCountryClubChoosePhotosCommand::Create(this, CCLogic::GetClubId()));
  if (photos->result != CreateCountryClubChoosePhotosCommand::Result::Continue) co_return;
  co_await Call(CreateCountryClubInviteFriendsCommand::Create(this));
}

void CreateCountryClubCommand::Destroyed() {
  // The backdrop is held weakly, as it may be gone before this command.
  if (backdropPanel) backdropPanel->Init(initialColor);
}

/*
 * Runs the screen for changing a club's pictures. It checks the banned status, loads the club and
 * the picture library, then shows the panel and handles clicks until an upload or a save has
 * worked or the player goes back. The outcome is left in clubUpdated for the caller to read.
 */
#include "clubs/tools/appearance/CountryClubAppearanceCommand.h"

#include "clubs/ClubLoading.h"
#include "clubs/joining/pictures/ClubPictureLoading.h"
#include "clubs/tools/appearance/CCHomeUpdateAppearancePanel.h"
#include "engine/draw/Texture.h"
#include "menu/header/HeaderEntry.h"
#include "ui/OwnPanel.h"

Ref<CountryClubAppearanceCommand> CountryClubAppearanceCommand::Create(BaseCommand* parent, std::int32_t csClubId) {
  const auto command = TypedBaseCommand::Create(parent);
  command->csClubId = csClubId;
  return command;
}

void CountryClubAppearanceCommand::ShowHeader() {
  HeaderEntry::Show(this, HeaderCommand::TemplateCurrency(), "CCTools.Appearance", ColorLogic::JexGreen);
}

Routine CountryClubAppearanceCommand::RunInternal() {
  const Ref<BaseCommand> editor(this);
  co_await ClubPictureLoading::CheckBannedStatus(editor);
  const auto club = co_await ClubLoading::Club(editor, csClubId);
  if (!club) co_return;
  const auto library = co_await ClubPictureLoading::Library(editor);
  if (!library) co_return;

  ShowHeader();
  const auto panel = OwnPanel(this, CreateCCHomeUpdateAppearancePanel());
  panel->Init(*club, *library);
  const auto clicks = panel->CreateClickListener();
  // A failed save, or an upload that gives no picture without being refused, leaves clubUpdated
  // false, so the panel stays and waits for the next click.
  while (!clubUpdated) {
    const auto clicked = co_await clicks->NextOrBack();
    if (clicked == panel->uploadButton->gameObject) {
      const auto logo = co_await ClubPictureLoading::UploadLogo(editor);
      // A refused upload ends the whole command instead of returning to the panel.
      if (logo.isRefused) co_return;
      clubUpdated = logo.picture != nullptr;
    } else if (clicked == panel->saveButton->gameObject) {
      clubUpdated = co_await ClubPictureLoading::Save(editor, panel->NewIcon(), panel->NewBanner());
    } else {
      co_return;
    }
  }
}

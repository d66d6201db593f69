/*
 * Lets the founder pick an icon and a banner for the new club and saves both on continue. The club
 * and the picture library are loaded before the panel exists, so a loading failure ends the page
 * without showing it. After that a single loop handles clicks until the continue button is
 * pressed, while leaving early goes through ConfirmExit.
 */
#include "clubs/joining/founding/CreateCountryClubChoosePhotosCommand.h"

#include "clubs/ClubLoading.h"
#include "clubs/joining/JoiningHeader.h"
#include "clubs/joining/founding/SkipSetup.h"
#include "clubs/joining/pictures/ClubPictureLoading.h"
#include "core/strings/StringTable.h"
#include "engine/draw/Texture.h"
#include "state/player/PlayerLogic.h"
#include "ui/OwnPanel.h"

PANEL(CreateCCCreateNewClub2ClubImagesPanel, CCCreateNewClub2ClubImagesPanel,
      "CountryClubs/CCCreateNewClub2ClubImagesPanel", BaseWidth)

void CCCreateNewClub2ClubImagesPanel::Init(const ClubPictures& library) {
  congratsLabel->SetText(
      StringTable::GetFormattedString("CCCreation.Congratulations", PlayerLogic::CurrentPlayer()->username));
  icons->Show(library, ClubPictureList::Kind::Icons);
  banners->Show(library, ClubPictureList::Kind::Banners);
}

Ref<CreateCountryClubChoosePhotosCommand> CreateCountryClubChoosePhotosCommand::Create(BaseCommand* parent,
                                                                                       std::int32_t csClubId) {
  const auto command = TypedBaseCommand::Create(parent);
  command->csClubId = csClubId;
  return command;
}

Routine CreateCountryClubChoosePhotosCommand::RunInternal() {
  // The callback can't wait for the dialog, so it starts a routine. A confirmed exit leaves the
  // result at Back.
  ShowJoiningHeader(this, [this] { StartRoutine(ConfirmExit(Ref<BaseCommand>(this))); });
  const auto library = co_await LoadData();
  if (!library) {
    result = Result::Failed;
    co_return;
  }
  selectPanel = OwnPanel(this, CreateCCCreateNewClub2ClubImagesPanel());
  selectPanel->Init(*library);

  const auto clicks = selectPanel->CreateClickListener();
  for (;;) {
    const auto clicked = co_await clicks->NextOrBack();
    if (clicked == selectPanel->continueButton->gameObject) break;
    if (clicked == selectPanel->uploadIconButton->gameObject) {
      const auto logo = co_await ClubPictureLoading::UploadLogo(Ref<BaseCommand>(this));
      // Without a picture from the upload, the list and its selection stay as they are.
      if (logo.picture) selectPanel->icons->ShowUploaded(logo.picture);
    } else {
      // This branch also takes the null that NextOrBack gives for back. If the player declines to
      // leave, the loop waits for the next click.
      co_await ConfirmExit(Ref<BaseCommand>(this));
    }
  }
  // The names are read from the lists at this point, so the last selection counts, including an
  // uploaded icon.
  co_await ClubPictureLoading::Save(Ref<BaseCommand>(this), selectPanel->icons->SelectedName(),
                                    selectPanel->banners->SelectedName(), true);
  result = Result::Continue;  // even if saving failed, as the club's tools can change the pictures later
}

RoutineOf<std::optional<ClubPictures>> CreateCountryClubChoosePhotosCommand::LoadData() {
  const Ref<BaseCommand> page(this);
  co_await ClubPictureLoading::CheckBannedStatus(page);
  // The library is requested only once the club has loaded. Either step can yield nullopt, which
  // RunInternal turns into Failed.
  if (!co_await ClubLoading::Club(page, csClubId)) co_return std::nullopt;
  co_return co_await ClubPictureLoading::Library(page);
}

/*
 * Declares the picture page of founding a club and its panel. The command fills the panel once
 * with the loaded library, then waits on the panel's click listener and reads the selected names
 * from its two lists.
 */
#pragma once
#include "clubs/joining/pictures/ClubPictureList.h"
#include "core/commands/TypedBaseCommand.h"
#include "engine/ui/Label.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class CCCreateNewClub2ClubImagesPanel final : public BasePanel {
 public:
  void Init(const ClubPictures& library);
  // Clicks inside the picture lists don't pass through this listener; the lists keep their own
  // selection.
  Ref<ClickListener> CreateClickListener() const { return ListenTo(continueButton, uploadIconButton); }

  Part<Button> continueButton{this, "continueButton"};
  Part<Button> uploadIconButton{this, "uploadIconButton"};
  Part<ClubPictureList> icons{this, "icons"};
  Part<ClubPictureList> banners{this, "banners"};

 private:
  Part<Label> congratsLabel{this, "congratsLabel"};
};

// The second page of founding a club: its icon and banner.
class CreateCountryClubChoosePhotosCommand final : public TypedBaseCommand<CreateCountryClubChoosePhotosCommand> {
 public:
  enum class Result { Back, Continue, Failed };
  // Stays Back if the player confirms leaving early. Failed means that the data didn't load.
  Result result = Result::Back;

  static Ref<CreateCountryClubChoosePhotosCommand> Create(BaseCommand* parent, std::int32_t csClubId);

 private:
  Routine RunInternal() override;
  RoutineOf<std::optional<ClubPictures>> LoadData();

  std::int32_t csClubId = 0;
  // Null until loading has succeeded.
  Ref<CCCreateNewClub2ClubImagesPanel> selectPanel;
};

Ref<CCCreateNewClub2ClubImagesPanel> CreateCCCreateNewClub2ClubImagesPanel();

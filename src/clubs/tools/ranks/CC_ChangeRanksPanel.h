#pragma once
#include "clubs/ClubEnums.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The titles that a member can have, with the present one marked.
class CC_ChangeRanksPanel final : public BasePanel {
 public:
  void SetCurrentTitle(CountryClubTitle title);
  std::optional<CountryClubTitle> TitleOf(const GameObject* clicked) const;  // nullopt: not a title button
  Ref<ClickListener> CreateClickListener() const;
  Routine TweenPanelOff();

 private:
  PartList<Button> titleButtons{this, "titleButtons"};  // in the order of `titles`
  PartList<GameObject> currentMarks{this, "currentMarks"};
  Part<PlayTween> playTween{this, "playTween"};
};

Ref<CC_ChangeRanksPanel> CreateCC_ChangeRanksPanel();

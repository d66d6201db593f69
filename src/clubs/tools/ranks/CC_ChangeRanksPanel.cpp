/*
 * Shows a member's title and lets another be chosen with a button. One fixed array ties the
 * widgets together: the button and the mark at an index both stand for the title at that index.
 * TitleOf uses the same order to turn a clicked object back into a title.
 */
#include "clubs/tools/ranks/CC_ChangeRanksPanel.h"

#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateCC_ChangeRanksPanel, CC_ChangeRanksPanel, "CC_ChangeRanksPanel", BaseWidth)

static constexpr CountryClubTitle titles[] = {CountryClubTitle::Director, CountryClubTitle::Veteran,
                                              CountryClubTitle::Member, CountryClubTitle::Recruit};

void CC_ChangeRanksPanel::SetCurrentTitle(CountryClubTitle title) {
  // The layout must not hold more marks than `titles` has entries. A title outside the array, such
  // as Owner, leaves no mark active.
  for (std::size_t index = 0; index < currentMarks.size(); ++index) {
    currentMarks[index]->SetActive(titles[index] == title);
  }
}

std::optional<CountryClubTitle> CC_ChangeRanksPanel::TitleOf(const GameObject* clicked) const {
  for (std::size_t index = 0; index < titleButtons.size(); ++index) {
    if (titleButtons[index]->gameObject == clicked) return titles[index];
  }
  return std::nullopt;
}

Ref<ClickListener> CC_ChangeRanksPanel::CreateClickListener() const {
  auto listener = New<ClickListener>();
  for (const auto& button : titleButtons) listener->Attach(button);
  return listener;
}

Routine CC_ChangeRanksPanel::TweenPanelOff() {
  constexpr int panelOffTweenGroup = -10;
  return PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, panelOffTweenGroup);
}

/*
 * Lists the levels as rows, each compared with the one before it, and scrolls to the club's own
 * level after a short wait for the layout.
 */
#include "clubs/levels/CCHomeLevelBenefitsPanel.h"

#include "clubs/CountryClubData.h"
#include "engine/data/Format.h"

PANEL(CreateCCHomeLevelBenefitsPanel, CCHomeLevelBenefitsPanel, "CountryClubs/CCHomeLevelBenefitsPanel", BaseWidth)

void CCHomeLevelBenefitsPanel::Init(const CountryClubData& club) {
  levelGauge->Init(club);
  Ref<GameObject> ownRow;
  const auto levels = CountryClubBenefitsConfig::ListedLevels();
  for (std::size_t index = 0; index < levels.size(); ++index) {
    const auto row = Instantiate(levelPrefab, benefitsGrid);
    row->gameObject->name = Format("{0:D4}", {levels[index].id});
    row->Init(index == 0 ? nullptr : &levels[index - 1], levels[index], club.experienceLevel);
    if (levels[index].id == club.experienceLevel) ownRow = Ref<GameObject>(row->gameObject);
  }
  // Stays null if the club's level isn't among the listed ones, for example above the configured
  // maximum; the list then isn't scrolled.
  if (ownRow) StartRoutine(ShowLevel(ownRow));
}

// Waits until the rows have their final heights.
Routine CCHomeLevelBenefitsPanel::ShowLevel(Ref<GameObject> row) {
  co_await NextFrame();
  co_await EndOfFrame();
  scrollView->Reveal(row);
}

/*
 * Fills the header above a club's tournaments from the club's counts and limits, and shows or
 * hides its parts. Init can run again with new settings: it sets the button, shows the header and
 * reuses the availability entry from the first time. The number of custom courses comes separately
 * through ShowCourseCount.
 */
#include "clubs/tournaments/CreateCountryClubTournamentSelectorEntry.h"

#include "clubs/tournaments/CountryClubCreateTournamentLogic.h"
#include "core/config/MobileConfigRepository.h"
#include "engine/data/Format.h"
#include "engine/ui/templates/Template.h"
#include "ui/tweens/PlayTweenHelper.h"

void CountryClubTournamentsAvailableEntry::Init(const CCTourneyClubSettings& club) {
  freeTournamentsAvailable->SetText(Format("{0}/{1}", {club.freeTourneys, club.maxFreeTourneys}));
  paidTournamentsAvailable->SetText(Format("{0}/{1}", {club.paidTourneys, club.maxPaidTourneys}));
}

void CreateCountryClubTournamentSelectorEntry::Init(const CCTourneyClubSettings& club) {
  SetButtonState(club);
  ShowClubStatusHeader(true);
  InitTournamentAvailability(club);
}

// With both limits reached, the button is disabled but stays visible.
void CreateCountryClubTournamentSelectorEntry::SetButtonState(const CCTourneyClubSettings& club) {
  selectionButton->SetEnabled(CountryClubCreateTournamentLogic::CanCreateCountryClubTournament(club));
}

void CreateCountryClubTournamentSelectorEntry::ShowClubStatusHeader(bool isShown) {
  gameObject->SetActive(isShown);
  ShowCreateButtons(isShown);
  // Still null during the first Init, which creates the entry after this call.
  if (availableEntry) availableEntry->gameObject->SetActive(isShown);
}
void CreateCountryClubTournamentSelectorEntry::ShowCreateButtons(bool isShown) {
  selectionButton->gameObject->SetActive(isShown);
  ShowCreateCourseButton(isShown);
}
void CreateCountryClubTournamentSelectorEntry::ShowCreateCourseButton(bool isShown) {
  const bool isOffered = isShown && MobileConfigRepository::Vars().enableCreateCustomTournaments;
  createCourseButton->gameObject->SetActive(isOffered);
  // The label doubles as a flag: while it is empty, no count has been set and its parent stays
  // hidden.
  customCoursesCountParent->SetActive(isOffered && !customCoursesCountLabel->Text().empty());
}
void CreateCountryClubTournamentSelectorEntry::ShowCourseCount(int courses) {
  customCoursesCountLabel->SetText(
      Format("{0}/{1}", {courses, MobileConfigRepository::Vars().maxCountryClubCustomCourses}));
  // Passing on the button's present state brings up the count without revealing a hidden button.
  ShowCreateCourseButton(createCourseButton->gameObject->IsActive());
}

void CreateCountryClubTournamentSelectorEntry::InitTournamentAvailability(const CCTourneyClubSettings& club) {
  if (!availableEntry) availableEntry = Instantiate(tournamentsAvailablePrefab, tournamentsAvailableLocator);
  availableEntry->Init(club);
  PlayTweenHelper::PlayTweenGroup(playTween, tournamentsAvailabelTweenGroup, false);
}

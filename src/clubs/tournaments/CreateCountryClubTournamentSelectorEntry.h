/*
 * Declares the header of a club's tournament list: the buttons for new tournaments and custom
 * courses, and a nested entry with the numbers in use. The owner calls Init with the club's
 * settings, ShowCourseCount with the number of custom courses, and ShowClubStatusHeader to show or
 * hide the whole. Clicks aren't handled here; the public buttons let the owner listen for them.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"

struct CCTourneyClubSettings;

// The number of tournaments that the club holds, and the limits.
class CountryClubTournamentsAvailableEntry final : public TemplateParts {
 public:
  void Init(const CCTourneyClubSettings& club);

 private:
  Part<Label> freeTournamentsAvailable{this, "freeTournamentsAvailable"};
  Part<Label> paidTournamentsAvailable{this, "paidTournamentsAvailable"};
};

// The buttons above a club's tournaments for members who may create tournaments or custom courses.
class CreateCountryClubTournamentSelectorEntry final : public TemplateParts {
 public:
  void Init(const CCTourneyClubSettings& club);
  void ShowClubStatusHeader(bool isShown);
  void ShowCourseCount(int courses);  // the club's custom courses

  Part<Button> selectionButton{this, "selectionButton"};
  Part<Button> createCourseButton{this, "createCourseButton"};

 private:
  void SetButtonState(const CCTourneyClubSettings& club);
  void ShowCreateButtons(bool isShown);
  // True isn't enough to show the button: the configuration must also enable custom tournaments.
  void ShowCreateCourseButton(bool isShown);
  void InitTournamentAvailability(const CCTourneyClubSettings& club);

  Part<CountryClubTournamentsAvailableEntry> tournamentsAvailablePrefab{this, "tournamentsAvailablePrefab"};
  Part<GameObject> tournamentsAvailableLocator{this, "tournamentsAvailableLocator"};
  Part<GameObject> customCoursesCountParent{this, "customCoursesCountParent"};
  Part<Label> customCoursesCountLabel{this, "customCoursesCountLabel"};
  Part<PlayTween> playTween{this, "playTween"};
  Value<int> tournamentsAvailabelTweenGroup{this, "tournamentsAvailabelTweenGroup", 5};
  // Null until the first Init, then kept and refreshed by later ones.
  Ref<CountryClubTournamentsAvailableEntry> availableEntry;
};

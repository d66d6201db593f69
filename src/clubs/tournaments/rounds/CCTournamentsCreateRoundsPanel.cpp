/*
 * Shows one round of the tournament that is being set up and writes the player's choices back into
 * it. Init has to come first, because the display and saving methods work through the two pointers
 * it stores. ShowRound fills the controls from the tournament's current round, and SaveRoundData
 * reads them back into that same round. What the player changes stays in the controls until then,
 * so showing another round without saving loses it.
 */
#include "clubs/tournaments/rounds/CCTournamentsCreateRoundsPanel.h"

#include "clubs/tournaments/ClubTournamentTexts.h"
#include "clubs/tournaments/CountryClubCreateTournamentData.h"
#include "core/config/EnvironmentConfig.h"
#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "engine/files/Bundle.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "play/game/select/CourseSelector.h"

PANEL(CreateCCTournamentsCreateRoundsPanel, CCTournamentsCreateRoundsPanel,
      "CountryClubs/CCTournamentsCreateRoundsPanel", BaseWidth)

using StringTable::GetFormattedString;
using StringTable::GetString;

void CCTournamentsCreateRoundsPanel::Created() {
  // Options are separated by semicolons and their fields by spaces. "24 1 CC_CreateTournament.Day"
  // becomes value "24", text "1" and type "CC_CreateTournament.Day". An entry with fewer than
  // three fields makes at() throw.
  for (const std::string& text : Split(*timeOptionTexts, ";")) {
    const auto parts = Split(Trim(text), " ");
    timeOptions.push_back({.value = parts.at(0), .text = parts.at(1), .type = parts.at(2)});
  }
  // These two listeners only keep the summary labels in step with the controls; the round itself
  // changes in SaveRoundData.
  selectors->onHolesChange.Add(this, [this] { holesLabel->SetText(selectors->Holes()); });
  playTypeSelector->onChange.Add(this, [this](Toggle*) { ShowPlaySetting(); });
}
// SetCourseInfo starts its image loads with this panel as the key, so the same key withdraws them
// here.
void CCTournamentsCreateRoundsPanel::Destroyed() { ImageLoader::Remove(this); }

void CCTournamentsCreateRoundsPanel::Init(CountryClubCreateTournamentData& shown, GameModeData& data, int clubLevel) {
  tournament = &shown;
  gameModeData = &data;
  // Both objects are borrowed and must outlive the panel. The selectors need their green and wind
  // options before ShowRound can pick a value in them.
  selectors->Init(shown, clubLevel);
  ShowRound();
}

Ref<ClickListener> CCTournamentsCreateRoundsPanel::CreateClickListener() const {
  const auto clicks = ListenTo(addRoundButton, removeRoundButton, selectCourseButton, durationDownButton,
                               durationUpButton, cutLinesButton, continueButton);
  // The round buttons are attached whether they are visible or not; RoundOf turns a click on one
  // of them back into a round number.
  for (const auto& round : roundButtons) clicks->Attach(static_cast<Button*>(round->button));
  return clicks;
}
int CCTournamentsCreateRoundsPanel::RoundOf(const GameObject* clicked) const {
  const auto found = std::ranges::find(roundButtons, clicked, [](const auto& button) { return button->gameObject; });
  // Rounds count from 1, so a click on the button at index 2 gives 3, which leaves 0 free for any
  // other object.
  return found == roundButtons.end() ? 0 : int(found - roundButtons.begin()) + 1;
}

// ---- Display
void CCTournamentsCreateRoundsPanel::ShowRound() {
  const auto& round = tournament->CurrentRoundData();
  // Saving fills in the green speed, so an empty one marks a round without saved settings, which
  // starts with the first time option. For a saved round, the level of its duration is an index
  // into timeOptions, as written by SaveRoundData.
  const bool isSaved = !round.greenSpeedSelection.value.empty();
  currentOptionIndex = isSaved ? round.roundDurationSelection.level : 0;
  roundTitle->SetText(GetFormattedString("CC_InfoPanel.DynamicSummary", ToText(tournament->currentRound)));
  ShowRoundButtons();
  UpdateCourse();
  SetPlayType();
  SetTimeLimitInfo();
  UpdateCutLines();
  StartRoutine(RepositionScrollView(scrollView, {0, 0}));
}

void CCTournamentsCreateRoundsPanel::ShowRoundButtons() {
  const int count = int(tournament->roundData.size());
  for (int i = 0; i < int(roundButtons.size()); ++i) {
    const auto& button = roundButtons[std::size_t(i)];
    button->gameObject->SetActive(i < count);
    // currentRound counts from 1 and i from 0: in round 2, the button with i = 1 is the activated
    // one.
    if (i + 1 == tournament->currentRound) {
      button->SetActivated();
    } else {
      button->SetDeactivated();
    }
  }
  constexpr int most = 4;
  addRoundButton->gameObject->SetActive(!tournament->IsBracket());
  removeRoundButton->gameObject->SetActive(!tournament->IsBracket());
  addRoundButton->SetEnabled(count < most);
  removeRoundButton->SetEnabled(count > 1);
  // The labels name the round that would be added or removed. With 2 rounds they say 3 and 2; with
  // 4, the minimum keeps the disabled add button at 4 instead of 5.
  addRoundLabel->SetText(GetFormattedString("Tournaments.Round", ToText(std::min(count + 1, most))));
  removeRoundLabel->SetText(GetFormattedString("Tournaments.Round", ToText(count)));
}

void CCTournamentsCreateRoundsPanel::UpdateCourse() {
  SetCourseInfo();
  // The holes, tees and pins on offer depend on the course, so the selectors are refilled before
  // the summary label reads the holes from them.
  selectors->ShowRound(*tournament, *gameModeData);
  holesLabel->SetText(selectors->Holes());
}

void CCTournamentsCreateRoundsPanel::SetCourseInfo() {
  const auto* config = tournament->CurrentRoundData().courseConfig;
  // Without a course, the labels and pictures stay as they were.
  if (!config) return;
  // An empty flag marks a custom course: the rows that CT_SelectCoursePanel makes for such courses
  // set none. They get the custom icon in place of a logo and a flag.
  const bool isCustom = config->flag.empty();
  courseNameLabel->SetText(config->name);
  courseLocationLabel->SetText(config->LocationText());
  ImageLoader::Load(this, MediaProvider::GetTabletMediaUrl(config->courseImage + ".png"), coursePictureTexture);
  customCourseIcon->SetActive(isCustom);
  courseLogoTexture->gameObject->SetActive(!isCustom);
  courseFlagTexture->gameObject->SetActive(!isCustom);
  if (isCustom) return;
  ShowCourseFlag(*config, *courseFlagTexture);
  const std::string logo = "courses/icons/course_icon_" + ToLower(config->courseId) + std::string(Bundle::ending);
  ImageLoader::Load(this, MediaProvider::GetTabletMediaBundleUrl(logo), courseLogoTexture);
}

// A bracket only allows a single try per round.
void CCTournamentsCreateRoundsPanel::SetPlayType() {
  // Entry 1 of the play types is the single try and entry 0 the unlimited one; SaveRoundData
  // relies on the same positions. A round without a matching play type shows as unlimited, except
  // in a bracket, where the toggle is forced off and locked.
  const LevelOption* single = OptionAt(tournament->settingsData.playTypeOptions, 1);
  const bool isSingle = single && single->value == tournament->CurrentRoundData().playTypeSelection.value;
  playTypeSelector->Set(!tournament->IsBracket() && !isSingle);
  playTypeSelector->SetEnabled(!tournament->IsBracket());
  playTypeLockParent->SetActive(tournament->IsBracket());
  // Called directly, so the label is right even if setting the toggle doesn't raise onChange.
  ShowPlaySetting();
}
void CCTournamentsCreateRoundsPanel::ShowPlaySetting() {
  playSettingLabel->SetText(
      GetString(playTypeSelector->Value() ? "Tournaments.Filters.UnlimitedPlay" : "Tournaments.Filters.SinglePlay"));
}

int CCTournamentsCreateRoundsPanel::CountTimeOptions() const {
  const bool hasAll = tournament->IsBracket() || EnvironmentConfig::Instance().IsDevEnvironment();
  // With six options, a bracket can use all six, and an ordinary tournament outside the
  // development environment the first four.
  return int(timeOptions.size()) - (hasAll ? 0 : 2);
}
void CCTournamentsCreateRoundsPanel::ChangeTimeLimit(int step) {
  // The minimum of 1 keeps the modulo below from dividing by zero when two or fewer options are
  // configured.
  const int count = std::max(CountTimeOptions(), 1);
  // Adding count keeps the sum from going negative when stepping back from the first option: with
  // 5 options, index 0 and step -1 give (0 - 1 + 5) % 5 = 4, the last one. Stepping up from 4
  // gives 10 % 5 = 0.
  currentOptionIndex = (currentOptionIndex + step + count) % count;
  SetTimeLimitInfo();
}
void CCTournamentsCreateRoundsPanel::SetTimeLimitInfo() {
  const LevelOption& time = timeOptions[std::size_t(currentOptionIndex)];
  // The unit comes from the text key, not from the hours: a key that contains "Day" counts in
  // days, and every other key in hours.
  const bool isInDays = time.type.find("Day") != std::string::npos;
  durationLabel->SetText(GetFormattedString(time.type, time.text));
  const std::string unit = GetString(isInDays ? "Generic.Abbreviated.Days" : "Generic.Abbreviated.Hours");
  timeToPlayLabel->SetText(time.text + " " + std::string(Trim(unit)));
  durationDownButton->SetEnabled(!tournament->IsBracket());
  durationUpButton->SetEnabled(!tournament->IsBracket());
}

void CCTournamentsCreateRoundsPanel::UpdateCutLines() {
  const std::string text = ClubTournamentTexts::CutLine(tournament->CurrentRoundData());
  // The cut belongs to the gap after this round. Where there is none, the button and the summary
  // row are hidden, though their text is still set.
  const bool hasCut = tournament->HasCutAfter(std::size_t(tournament->currentRound));
  roundCutLinesLabel->SetText(text);
  cutLinesLabel->SetText(text);
  cutLinesButton->gameObject->SetActive(hasCut);
  cutLinesParent->SetActive(hasCut);
}

// ---- Saving
void CCTournamentsCreateRoundsPanel::SaveRoundData() {
  auto& round = tournament->CurrentRoundData();
  selectors->SaveInto(*tournament, *gameModeData);
  const auto& playTypes = tournament->settingsData.playTypeOptions;
  // The toggle maps back to the positions that SetPlayType reads. If the settings don't list the
  // option, the round keeps its earlier play type.
  if (const LevelOption* playType = OptionAt(playTypes, playTypeSelector->Value() ? 0 : 1)) {
    round.playTypeSelection = *playType;
  }
  // The option holds hours and the round stores minutes: "24" becomes 24 * 60 = 1440. Text that
  // isn't a number counts as 0. The level carries the option's index, so that ShowRound can find
  // the option again.
  const double hours = FromText<double>(timeOptions[std::size_t(currentOptionIndex)].value).value_or(0);
  round.roundDurationSelection = {.value = ToText(hours * 60), .level = currentOptionIndex};
  // A bracket has one duration for the whole tournament, so the round saved last decides it.
  if (tournament->IsBracket()) tournament->bracketDurationSelection = round.roundDurationSelection;
}

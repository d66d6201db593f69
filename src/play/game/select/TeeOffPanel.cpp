/*
 * Shows the last settings before a game and lets the player change them in practice mode. Init
 * ties the panel to a shared PlayCourse and builds TeeOffChoices from it, then SetupTabs picks the
 * first mode. Tabs lead to ChooseMode and setting buttons to OnSetupClick; both end in Refresh,
 * which redraws the options and the difficulty. The mode goes straight into the shared course,
 * while tee, pin, green and wind change in the choices.
 */
#include "play/game/select/TeeOffPanel.h"

#include "core/strings/EnumConverter.h"
#include "core/strings/ZuzuStrings.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/ui/templates/Template.h"
#include "play/game/select/GameTypeSelector.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/player/PlayerLogic.h"
#include "ui/look/ColorLogic.h"

PANEL(CreateTeeOffPanel, TeeOffPanel, "Select/TeeOffPanel", BaseWidth)

using OptionType = TeeOffChoices::OptionType;

// The type is the part of the object's name after the first underscore, so "Option_Wind" gives
// Wind. Without an underscore, npos + 1 wraps to 0 and the whole name is used. Renaming such an
// object in the template can therefore make this throw.
OptionType TeeOffOption::Type() const {
  const std::string name = gameObject->name.substr(gameObject->name.find('_') + 1);
  const auto type = FindEnum<OptionType>(name);
  if (!type) throw std::out_of_range("TeeOff Panel : no option found with name -> " + name);
  return *type;
}

void TeeOffOption::Show(const std::string& text, TeeOffChoices::Place place, bool isLocked) {
  optionLabel->SetText(text);
  // The green speed's text brings its own colour codes, so its label stays white.
  optionLabel->SetColor(Type() == OptionType::Green ? colors::White : ColorLogic::OptionsLabel);
  optionLocked->SetActive(isLocked);
  arrowSprite->SetActive(!isLocked);
  optionIcons->SetActive(!isLocked);
  gameObject->Find<Button>()->SetEnabled(!isLocked);
  while (dots.size() < place.count) dots.push_back(Instantiate(optionIcon, optionIcons));
  // Dots are kept between calls and added when missing. The current one is opaque; if the choice
  // isn't offered, the index equals the count and none of that many dots stands out.
  for (std::size_t i = 0; i < dots.size(); ++i) dots[i]->SetAlpha(i == place.index ? 1 : 0.25F);
}

// Without a selector the game is putting, and practicePuttingGreen must be set.
void TeeOffPanel::Init(const std::shared_ptr<PlayCourse>& edited, const GameTypeSelector* selector) {
  course = edited;
  // Must come before SetupTabs, which reaches the choices through ChooseMode.
  choices.emplace(*course);
  if (selector) {
    gameType->SetText(EnumConverter::GameTypeToString(course->gameType));
    selectedGameType->SetText(selector->Title());
    if (!selector->pictureUrl.empty()) ImageLoader::Load(this, selector->pictureUrl, coursePhoto);
  } else {
    gameType->SetText(StringTable::GetExpandedString("CourseDifficulty" + course->practicePuttingGreen->name));
    selectedGameType->SetText(StringTable::GetExpandedString("PracticePutting"));
    ImageLoader::Load(this, MediaProvider::GetMediaUrl(course->practicePuttingGreen->gameSetupImageUrl), coursePhoto);
  }
  for (const auto& option : options) {
    // Putting offers the green speed alone, so the other rows are hidden.
    option->gameObject->Parent()->SetActive(selector || option->Type() == OptionType::Green);
    option->gameObject->Find<Button>()->onClick.Add(this, &TeeOffPanel::OnSetupClick);
  }
  myClubsButton->gameObject->SetActive(!SwingDeviceManager::IsDeviceMode());
  SetupTabs();
}

// A challenge is always ranked; random holes and putting never are.
void TeeOffPanel::SetupTabs() {
  const bool isPutting = course->gameType == GameType::PracticePutting,
             canBeRanked = !isPutting && !course->HasRandomHoles();
  // Stroke play on fixed holes shows both tabs and starts as ranked; in the other cases one tab
  // remains.
  rankedButton->gameObject->SetActive(canBeRanked);
  practiceButton->gameObject->SetActive(isPutting || course->gameType == GameType::StrokePlay);
  (canBeRanked ? rankedButton : practiceButton)->Set(true);
  // Called directly because the tabs' handlers are added below, after the first tab was set.
  ChooseMode(canBeRanked ? GameMode::Ranked : GameMode::Practice);
  for (const auto& [tab, mode] : {std::pair(&rankedButton, GameMode::Ranked), {&practiceButton, GameMode::Practice}}) {
    (*tab)->onChange.Add(this, [this, mode](Toggle* toggle) {
      // A tab that is switched off changes too, and must not choose its mode.
      if (toggle->Value()) ChooseMode(mode);
    });
  }
}

static std::string MessageOf(const PlayCourse& course) {
  // Tested before the mode, since challenges are ranked as well and would get the general text.
  if (course.gameType == GameType::SkillChallenge) return StringTable::GetExpandedString("teeOffChallenge");
  if (course.gameMode == GameMode::Ranked) return ZuzuStrings::teeOffRanked();
  if (!course.HasRandomHoles()) return ZuzuStrings::teeOffPractice();
  return ZuzuStrings::TapOrClick(StringTable::GetExpandedString("teeOffRandom"));  // says why the game can't be ranked
}

void TeeOffPanel::ChooseMode(GameMode mode) {
  course->gameMode = mode;
  editMessage->SetText(MessageOf(*course));
  // Ranked stroke play replaces the player's settings with those of the tier. They stay in place
  // as the starting point when the player goes back to practice. Challenges skip this, as their
  // rating doesn't use them.
  if (mode == GameMode::Ranked && course->gameType == GameType::StrokePlay) {
    choices->TakeDefaultsOf(PlayerLogic::CurrentPlayer()->tier);
  }
  Refresh();
}

void TeeOffPanel::OnSetupClick(GameObject* option) {
  // In ranked mode the settings are fixed.
  if (course->gameMode != GameMode::Practice) return;
  choices->Advance(option->Find<TeeOffOption>()->Type());
  Refresh();
}

void TeeOffPanel::Refresh() {
  const bool isChallenge = course->gameType == GameType::SkillChallenge;
  for (const auto& option : options) {
    const auto place = choices->PlaceOf(option->Type());
    // Challenges show dashes in place of settings. An option with nothing to offer is locked in
    // practice mode too.
    option->Show(isChallenge ? "[152231]---" : choices->GetDisplayString(option->Type()), place,
                 course->gameMode == GameMode::Ranked || place.count == 0);
  }
  SetDifficulty();
}

void TeeOffPanel::SetDifficulty() {
  const float rating = choices->Rating(*course);
  const int stars = TeeOffChoices::StarsOf(rating, int(courseRatings.size()));
  // Each object stands for half a star, so with ten of them a rating of 2.5 lights the first five.
  for (int i = 0; i < std::ssize(courseRatings); ++i) courseRatings[std::size_t(i)]->SetActive(i < stars);
  courseDifficultyLabel->SetText(TeeOffChoices::WordOf(rating));
}

// The setting buttons and tabs are left out, because the panel handles them itself.
Ref<ClickListener> TeeOffPanel::CreateClickListener() const {
  return ListenTo(backButton, teeOffButton, myClubsButton);
}

// The photo load was registered under this panel, so it must not outlive it.
void TeeOffPanel::Destroyed() { ImageLoader::Remove(this); }

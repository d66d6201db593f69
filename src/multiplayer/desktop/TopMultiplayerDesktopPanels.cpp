/*
 * Fills the panels of the desktop's multiplayer screens. The course panel creates a tile for each
 * visible course and later hands the playable ones to a click listener. The wager panel reads the
 * stake from its input whenever the text changes and derives all amounts from it, so no amount is
 * stored anywhere but in the widgets.
 */
#include "multiplayer/desktop/TopMultiplayerDesktopPanels.h"

#include <cmath>

#include "engine/data/Conversion.h"
#include "engine/ui/templates/Template.h"
#include "play/world/course/CourseLogic.h"
#include "play/world/course/CourseSelectLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/PanelLogic.h"

// Each PANEL joins a creating function, its class, the path of its template and a width. The
// function's name and class must match the declaration in the header.
PANEL(CreateTopMultiPlayerDesktopCourseSelectPanel, TopMultiPlayerDesktopCourseSelectPanel,
      "Desktop/Multiplayer/MPCourseSelectPanel", BaseWidth)
PANEL(CreateTopMultiplayerDesktopRoomSelectPanel, TopMultiplayerDesktopRoomSelectPanel,
      "Desktop/Multiplayer/MPRoomSelectPanel", BaseWidth)
PANEL(CreateTopMultiPlayerDesktopGameSettingsPanel, TopMultiPlayerDesktopGameSettingsPanel,
      "Desktop/Multiplayer/MPGameSettingsPanel", BaseWidth)
PANEL(CreateTopMultiplayerDesktopLobbyPanel, TopMultiplayerDesktopLobbyPanel,
      "Desktop/Multiplayer/TopMultiplayerDesktopLobbyPanel", BaseWidth)
PANEL(CreateTopMultiplayerDesktopWagerPanel, TopMultiplayerDesktopWagerPanel,
      "Desktop/Multiplayer/TopMultiplayerDesktopWagerPanel", BaseWidth)

void TopMultiPlayerDesktopCourseSelectPanel::Init(const CourseConfig::Course* previous) {
  for (const auto* course : CourseLogic::OrderedListOfCourses()) {
    // Skipped before a tile is made, so the numbers and positions below count visible courses
    // only.
    if (!CourseSelectLogic::IsCourseVisible(course)) continue;
    const auto tile = Instantiate(coursePrefab, courseGrid);
    courses.push_back(tile);
    // The tile is already in the list, so numbering starts at 1.
    tile->gameObject->name = "ButtonCourse" + ToText(int(courses.size()), "D2");
    tile->Init(*course, GameType::None);
    tile->gameObject->Find<Button>()->SetEnabled(!course->comingSoon);
    // The size is one more than the tile's index. The fourth tile gives 4 > 4 and stays where it
    // is; the fifth gives 5 > 4 and is centred.
    if (course == previous && courses.size() > kLowestIndexWeWantToCenterOnChild + 1) {
      StartRoutine(PanelLogic::CenterOn(courseGrid, Ref<GameObject>(tile->gameObject)));
    }
  }
}
// Init must have run, as a listener made earlier would have no tiles. Courses that are coming soon
// are left out here as well as disabled above.
Ref<ClickListener> TopMultiPlayerDesktopCourseSelectPanel::CreateClickListener() const {
  const auto clicks = New<ClickListener>();
  for (const auto& tile : courses) {
    if (!tile->course->comingSoon) clicks->Attach(tile->gameObject->Find<Button>());
  }
  return clicks;
}

void TopMultiplayerDesktopWagerPanel::Created() {
  wagerAmountInput->onChange.Add(this, [this](TextInput*) { ShowAmounts(); });
}
void TopMultiplayerDesktopWagerPanel::Init(const TopMultiplayerDesktopGameSettings& settings) {
  wagerInputSection->SetActive(settings.playerMode == TopMultiplayerDesktopGameSettings::PlayerMode::Host);
  UpdateCredits();
}
void TopMultiplayerDesktopWagerPanel::UpdateCredits() {
  // Needs a signed-in player, whose credits are read directly.
  availableCredits->Init("Your Credits -> Localize", PlayerLogic::CurrentPlayer()->credits);
}
int TopMultiplayerDesktopWagerPanel::Wager() const {
  return FromText<std::int32_t>(wagerAmountInput->Value()).value_or(0);
}
void TopMultiplayerDesktopWagerPanel::ShowAmounts() {
  // Nine holes at the stake for one. 64 bits are needed because nine times a large 32-bit stake
  // would overflow.
  const std::int64_t amount = Wager(), total = 9 * amount;
  // The fee is 11 percent, rounded down, and is added to the total. A stake of 10 gives a total of
  // 90, a fee of 9 (from 9.9) and 99 credits altogether.
  const auto taken = std::int64_t(std::floor(float(total) * 0.11F));
  perHoleValue->UpdateValue(amount);
  totalChallengeAmount->UpdateValue(total);
  fee->UpdateValue(taken);
  totalCredits->UpdateValue(total + taken);
}

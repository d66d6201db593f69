/*
 * Fills the hole information panel from the active game and hole: course name, tee distances, the
 * row for the kind of game, and pictures. `Init` does all this once, while `ShowTimer` and
 * `SetTimeLeft` serve a countdown that the owner of the panel drives. `PictureUrls` is also used
 * to purge the pictures after the hole, so both uses have to agree on the same list.
 */
#include "play/game/holeinfo/HoleInfoPanel.h"

#include <algorithm>

#include "core/strings/StringTable.h"
#include "core/text/DateTimeHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/ui/templates/Template.h"
#include "events/shootouts/scorecard/ShootoutsHoleInfoEntry.h"
#include "play/game/holeinfo/HoleInfoEntry.h"
#include "play/hud/HUDFigures.h"
#include "play/texts/PanelLogicPlay.h"
#include "play/world/CourseDef.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "play/world/course/CourseLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "state/options/OptionsLogic.h"

HoleInfoPanel::HoleInfoPanel() = default;
HoleInfoPanel::~HoleInfoPanel() = default;

PANEL(CreateHoleInfoPanel, HoleInfoPanel, "Game/HoleInfoPanel", BaseWidth)

std::vector<std::string> HoleInfoPanel::PictureUrls() {
  const auto& info = GameLogic::Game().ActiveHoleSession()->holeDef->holeData.holeInfo;
  if (!info) return {};
  return {MediaProvider::GetAssetUrl2(info->assetUrl, info->holeInfoImageId),
          MediaProvider::GetAssetUrl2(info->assetUrl, info->holeInfoMapId),
          MediaProvider::GetAssetUrl2(info->assetUrl, info->holeInfoGreenMapId)};
}

void HoleInfoPanel::Init(bool inGameActivation) {
  // The box is set silently and before the handler is added, so that opening the panel doesn't
  // write the option.
  checkBox->Set(OptionsLogic::Options().holeInfoEnabled.Get(), Toggle::Notify::No);
  checkBox->onChange.Add(this, [](Toggle* box) { OptionsLogic::Options().holeInfoEnabled.Set(box->Value()); });

  const GameSession& game = GameLogic::Game();
  const HoleSession& hole = *game.ActiveHoleSession();
  if (GameLogic::Round().hasPin) CreateDistances(game);
  // Without a course definition the hole's own name is used even if it is empty, which keeps the
  // other branch from reading a null pointer.
  const bool hasOwnName = !hole.courseName.empty() || !game.courseDef;
  courseNameLabel->SetText(hasOwnName ? hole.courseName : game.courseDef->userFriendlyName);
  holdDescriptionLabel->SetText(CourseLogic::GetCourseDescription(hole.id));
  ShowHoleRows(game);

  continueLabel->SetActive(!inGameActivation);
  closeLabel->SetActive(inGameActivation);
  sotwIcon->SetActive(GameLogic::IsInSetOfTheWeekGame());
  LoadPictures();
}

void HoleInfoPanel::CreateDistances(const GameSession& game) {
  GameObject* list = game.IsShootouts() ? shootoutsTeeDistanceContainer : teeDistanceContainer;
  const auto place = [&](const TeeNode* node) {
    // In descending order with 4 nodes, order 1 becomes 3 and order 4 becomes 0, so the last tee
    // comes first.
    return orderByDescending ? int(game.teeNodes.size()) - node->order : node->order;
  };
  std::vector<const TeeNode*> nodes;
  for (const TeeNode& node : game.teeNodes) {  // a tie-break hole adds its tee a second time
    if (std::ranges::find(nodes, node.id, &TeeNode::id) == nodes.end()) nodes.push_back(&node);
  }
  std::ranges::sort(nodes, {}, place);

  for (const TeeNode* node : nodes) {
    const TeeDef* tee = game.ActiveHoleSession()->holeDef->FindTeeDef(node->id);
    // A tee that this hole lacks gets no row, so the numbers in the row names can have gaps.
    if (!tee) continue;
    const auto row = Instantiate(teeDistanceEntryTemplate, list);
    row->gameObject->name = "TeeDistance_" + ToText(place(node));
    row->Init(*tee);
  }
}

void HoleInfoPanel::ShowHoleRows(const GameSession& game) {
  using Type = HoleInfoEntry::Type;
  const Type wanted = GameLogic::IsVelMoraGame() ? Type::VelmoraGame
                      : game.IsShootouts()       ? Type::Shootouts
                                                 : Type::Default;
  const auto& hole = game.ActiveHoleSession()->holeDef->holeData;
  for (const auto& row : holeInfoEntries) row->Init(wanted, hole.holeNum, hole.par, hole.handicap, game);
  shootoutsHoleInfoEntry->Init(wanted, hole.holeNum, hole.par, hole.handicap, game);
  // Hidden first, because `ShowPlaceInRound` returns early on a tie-break hole and otherwise only
  // switches the label on.
  placeInRound->gameObject->SetActive(false);
  // The place is of use only where it differs from the hole's number: in a round over holes 10 to
  // 18, the first hole has number 10 but place 1.
  if (wanted == Type::Default && HUDFigures::HoleNumber() != hole.holeNum) ShowPlaceInRound(game);
}

void HoleInfoPanel::ShowPlaceInRound(const GameSession& game) {
  if (game.ActiveHoleSession()->isTieBreakHole) return;
  // Tie-break holes don't count: 9 regular holes and 1 tie-break hole give 9.
  const auto count = std::ranges::count(game.holeSessions, false, &HoleSession::isTieBreakHole);
  placeInRound->SetText(
      StringTable::GetFormattedString("HoleInfo.PlaceInRound", ToText(HUDFigures::HoleNumber()), ToText(int(count))));
  placeInRound->gameObject->SetActive(true);
}

// The template gives the pictures their size, so that they fit every screen.
void HoleInfoPanel::LoadPictures() {
  // The list is either empty or holds three entries, in the order course, map, green.
  if (const auto urls = PictureUrls(); !urls.empty()) {
    ImageLoader::Load(this, urls[0], courseImage);
    ImageLoader::Load(this, urls[1], courseMap);
    ImageLoader::Load(this, urls[2], courseGreen);
  }
  // The sponsor's logo doesn't depend on the hole's pictures and is loaded even without them.
  ImageLoader::Load(this, PanelLogic::GetDialogSponsorImageUrls(), courseLogo);
}

void HoleInfoPanel::ShowTimer(const std::string& header) {
  timerHeaderLabel->SetText(header);
  timerObject->SetActive(true);
}

void HoleInfoPanel::SetTimeLeft(TimeSpan left) { timerLabel->SetText(DateTimeHelper::MinutesAndSeconds(left)); }

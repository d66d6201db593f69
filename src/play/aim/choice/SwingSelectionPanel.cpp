/*
 * Builds one button per swing type from a table that also supplies the tooltip texts.
 * CreateSetupShotListener fills the panel and returns the listener for its clicks; the caller then
 * reports a choice back through SetToolTip and UpdateVisuals. Whether a type can be played at all
 * decides if its button is visible, while its fit for the club and surface only changes the label.
 */
#include "play/aim/choice/SwingSelectionPanel.h"

#include "core/strings/LocalizationLogic.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/data/Text.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/layout/Grid.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/touch/UiFocus.h"
#include "play/aim/choice/ChoiceSheet.h"
#include "play/shot/ShotParameters.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "state/game/session/PlayerGameSession.h"
#include "ui/ClickListener.h"

PANEL(CreateSwingSelectionPanel, SwingSelectionPanel, "SwingSelectionPanel", BaseWidth)

namespace {
// In the order of their buttons.
constexpr std::pair<SwingType, ZuzuStrings::Text> swingTypeDescriptions[]{
    {SwingType::Full, ZuzuStrings::fullDescription},   {SwingType::Punch, ZuzuStrings::punchDescription},
    {SwingType::Pitch, ZuzuStrings::pitchDescription}, {SwingType::Chip, ZuzuStrings::chipDescription},
    {SwingType::Flop, ZuzuStrings::flopDescription},   {SwingType::Putt, ZuzuStrings::puttDescription},
};

std::string SwingTypeTitle(SwingType type) { return ToUpper(LocalizationLogic::GetLocalizedSwingType(type)); }

// A putt needs a round with a putter, and a flop an equipped club of class "LW" or "SW". The other
// types are open to any set of clubs.
bool CanBePlayed(SwingType type) {
  if (type == SwingType::Putt) return GameLogic::Round().hasPutter;
  return type != SwingType::Flop || std::ranges::any_of(GameLogic::ActiveSession().equippedClubs, [](const auto& item) {
           const auto club = EquipmentDefRepository::Find<ClubDef>(item.id);
           // An id without a club definition counts as no match.
           return club && (club->clubClass == "LW" || club->clubClass == "SW");
         });
}
}  // namespace

Ref<ClickListener> SwingSelectionPanel::CreateSetupShotListener() {
  // Comes first because it creates the buttons that are attached below. Call this once per panel:
  // a second call would add another six buttons to the list.
  Init();
  const auto listener = ListenTo(closeCollider);
  for (const auto& button : buttons) listener->Attach(button->gameObject);
  sheet->AttachTo(*listener);
  return listener;
}

void SwingSelectionPanel::Init() {
  sheet = ChoiceSheet::Choose(smallerPanel, biggerPanel);
  int number = 0;
  // Numbers start at 1, so the objects are named "Button1" to "Button6".
  for (const auto& [type, description] : swingTypeDescriptions) CreateSelectionEntry(type, ++number);
  UpdateVisuals();
  SetToolTip(GameLogic::ActiveShot().swingType);
  ChoiceSheet::KeepKeys(this);
}

void SwingSelectionPanel::CreateSelectionEntry(SwingType type, int number) {
  const auto button = Instantiate(swingTypeButtonPrefab, sheet->grid->gameObject);
  button->gameObject->name = "Button" + std::to_string(number);
  button->type = type;
  button->buttonLabel->SetText(SwingTypeTitle(type));
  const bool isChosen = type == GameLogic::ActiveShot().swingType;
  button->checkbox->Set(isChosen);
  if (isChosen) UiFocus::SetFirstFocus(button->gameObject);
  // A type that can't be played keeps its number and its place in `buttons`; its object is merely
  // inactive.
  button->gameObject->SetActive(CanBePlayed(type));
  buttons.push_back(button);
}

void SwingSelectionPanel::UpdateVisuals() {
  // Depends on the active club and surface, so this has to run again when a choice changes the
  // club.
  const std::vector<SwingType> suited = ClubLogic::RecommendedSwingTypesForActiveClubAndSurface();
  for (const auto& button : buttons) {
    ChoiceSheet::Recommend(*button->buttonLabel, std::ranges::find(suited, button->type) != suited.end());
  }
}

void SwingSelectionPanel::SetToolTip(SwingType type) {
  // A type that isn't in the table leaves the tooltip as it was.
  for (const auto& [described, description] : swingTypeDescriptions) {
    if (described == type) sheet->SetToolTip(SwingTypeTitle(type), description());
  }
}

void SwingSelectionTooltipPanel::TweenChildAlpha(bool active) {
  for (const auto& object : fading) TweenAlpha::Begin(object, tweenDuration, active ? 1 : 0);
}

#include "play/aim/choice/ClubSelectionPanel.h"

#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/layout/Grid.h"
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

PANEL(CreateClubSelectionPanel, ClubSelectionPanel, "ClubSelectionPanel", BaseWidth)

static constexpr int clubsPerRow = 7;

static bool IsOneOf(std::string_view word, std::initializer_list<std::string_view> words) {
  return std::ranges::find(words, word) != words.end();
}
static bool IsWedge(std::string_view clubClass) { return IsOneOf(clubClass, {"PW", "SW", "LW", "AW"}); }

int ClubSelectionPanel::GetGroupNumber(std::string_view clubClass) {
  if (IsOneOf(clubClass, {"Driver", "Wood", "Hybrid"})) return 0;
  if (clubClass == "Iron") return 1;
  return IsWedge(clubClass) || clubClass == "P" ? 2 : 3;
}

void ClubSelectionPanel::Init() {
  shot = GameLogic::ActiveSession().shotParameters;
  sheet = ChoiceSheet::Choose(smallerPanel, biggerPanel);
  sheet->setOfTheWeek->SetActive(GameLogic::IsInSetOfTheWeekGame());
  shot->onUpdate.Add(this, &ClubSelectionPanel::OnShotParameterUpdate);
  if (const auto inHand = EquipmentDefRepository::Find<ClubDef>(shot->clubId)) SetToolTip(*inHand);
  FillGrid();
  ChoiceSheet::KeepKeys(this);
}
void ClubSelectionPanel::Destroyed() {
  if (shot) shot->onUpdate.RemoveAll(this);
}

void ClubSelectionPanel::FillGrid() {
  // By group, then from the longest reach. Clubs with the same reach keep the order of the bag.
  std::map<int, std::multimap<float, std::shared_ptr<const ClubDef>, std::greater<>>> groups;
  for (const ClubItem& item : GameLogic::ActiveSession().equippedClubs) {
    const auto club = EquipmentDefRepository::Find<ClubDef>(item.id);
    if (!club || (club->clubClass == "P" && !GameLogic::Round().hasPutter)) continue;
    groups[GetGroupNumber(club->clubClass)].emplace(club->clubDistances.GetMaxDistance("Full").value_or(-1), club);
  }

  for (const auto& [group, clubs] : groups) {
    for (const auto& [reach, club] : clubs) CreateClubEntry(club);
    PadEmptySpaces();
  }
  ShowChoice();
}

void ClubSelectionPanel::CreateClubEntry(const std::shared_ptr<const ClubDef>& club) {
  const bool isPutter = club->clubClass == "P";
  if (isPutter && !PutterFitsIntoRow()) PadEmptySpaces();
  const auto button = Instantiate(isPutter ? putterPrefab : clubSelectionPrefab, sheet->grid->gameObject);
  button->gameObject->name = NextCellName();
  button->club = club;
  button->buttonLabel->SetText(club->clubSelectorDisplay.buttonLabel);
  if (club->id == shot->clubId) UiFocus::SetFirstFocus(button->gameObject);
  clubButtons.push_back(button);
}

// Nothing is laid out yet, so the widths are those of the template.
bool ClubSelectionPanel::PutterFitsIntoRow() const {
  const float putterWidth = putterPrefab->gameObject->Find<Widget>()->MakePlacing().width.value;
  const float taken = (sheet->grid->cellWidth + sheet->grid->gap.x) * float(index % clubsPerRow);
  return taken + putterWidth < sheet->background->MakePlacing().width.value;
}

void ClubSelectionPanel::PadEmptySpaces() {
  if (index >= 3 * clubsPerRow) return;
  while (index % clubsPerRow != 0)
    GameObject::Create(NextCellName(), sheet->grid->gameObject)->Add<Widget>()->SetSize(0, 0);
}
std::string ClubSelectionPanel::NextCellName() { return Format("ButtonClub{0:D2}", {index++}); }

Ref<ClickListener> ClubSelectionPanel::CreateClickListener() const {
  const auto listener = ListenTo(closeCollider);
  for (const auto& button : clubButtons) listener->Attach(button->gameObject);
  sheet->AttachTo(*listener);
  return listener;
}

void ClubSelectionPanel::SetToolTip(const ClubDef& club) {
  using namespace ZuzuStrings;
  const auto kind = [](const char* key) { return ToUpper(StringTable::GetString(key)); };
  const auto isIron = [&](std::initializer_list<std::string_view> types) {
    return club.clubClass == "Iron" && IsOneOf(club.type, types);
  };
  if (club.clubClass == "Driver") return sheet->SetToolTip(kind("Generic.driver"), driverDescription());
  if (club.clubClass == "Wood") return sheet->SetToolTip(kind("Generic.woods"), woodDescription());
  if (club.clubClass == "Hybrid") return sheet->SetToolTip(kind("Generic.hybrid"), hybridDescription());
  if (club.clubClass == "P") return sheet->SetToolTip(kind("Generic.putter"), putterDescription());
  if (IsWedge(club.clubClass)) return sheet->SetToolTip(kind("Generic.wedges"), wedgesDescription());
  if (isIron({"3I", "4I"})) return sheet->SetToolTip(longIronHeader(), longIronDescription());
  if (isIron({"5I", "6I", "7I"})) return sheet->SetToolTip(midIronHeader(), middleIronDescription());
  if (isIron({"8I", "9I"})) return sheet->SetToolTip(shortIronHeader(), shortIronDescription());
  sheet->SetToolTip("", "");
}

void ClubSelectionPanel::OnShotParameterUpdate(const ShotParameters&, int flags) {
  if (flags & ShotParameters::EventFlags::ClubId) ShowChoice();
}

// Another club can change the swing type, and with it the recommended clubs.
void ClubSelectionPanel::ShowChoice() {
  const std::vector<ClubItem> recommended = ClubLogic::FilterClubsBasedOnSwingType();
  for (const auto& button : clubButtons) {
    const std::string& id = button->club->id;
    button->checkbox->Set(id == shot->clubId);
    ChoiceSheet::Recommend(*button->buttonLabel,
                           std::ranges::find(recommended, id, &ClubItem::id) != recommended.end());
  }
}

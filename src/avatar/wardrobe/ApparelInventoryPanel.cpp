/*
 * Moves the wardrobe between its tabs, its two views and the card of a piece. A change of tab goes
 * through ShowGrid(), which rebuilds the grid, marks the tab and ends in ShowView(), where the
 * colours follow the view that PlayerLogic reports. Refresh() takes the same path with the
 * category already shown. Init() has to run before the rest, since it hands the player and the
 * click listener to the grid.
 */
#include "avatar/wardrobe/ApparelInventoryPanel.h"

#include "avatar/ApparelItem.h"
#include "avatar/wardrobe/ApparelInventoryGrid.h"
#include "avatar/wardrobe/entries/ApparelEquipmentVariationEntry.h"
#include "avatar/wardrobe/entries/ApparelInventoryGearDetailEntry.h"
#include "avatar/wardrobe/entries/ApparelSetBonusEntry.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "engine/ui/motion/PlayTween.h"
#include "shop/gear/GearLogic.h"
#include "state/player/Player.h"
#include "state/player/PlayerRules.h"
#include "ui/look/ColorLogic.h"
#include "ui/tweens/PlayTweenHelper.h"
#include "ui/tweens/TweenSides.h"
#include "ui/widgets/Scrolling.h"

// The header only forward-declares several of the types its members use, so both are defined here,
// where those types are complete.
ApparelInventoryPanel::ApparelInventoryPanel() = default;
ApparelInventoryPanel::~ApparelInventoryPanel() = default;

PANEL(CreateApparelInventoryPanel, ApparelInventoryPanel, "ApparelInventoryPanel", BaseWidth)

void ApparelInventoryPanel::Created() { grid = Ref<ApparelInventoryGrid>(PartOf<ApparelInventoryGrid>(gameObject)); }

void ApparelInventoryPanel::Init(std::shared_ptr<const Player> shown) {
  player = std::move(shown);
  grid->Init(player, clicks);
  // The grid gives way to the set bonus information: it is hidden while that is open and returns,
  // scrolled to the top, when it closes.
  setBonusEntry->onHideInfo.Add(this, [this](bool isHidden) { grid->ShowArea(isHidden); });
  setBonusEntry->onChangePage.Add(PartOf<ScrollGridPages>(grid->inventoryScroll->gameObject), &ScrollGridPages::Adjust);
  clicks->Append(ListenTo(unlockApparelButton, statsViewToggle, appearanceViewToggle));
  clicks->Attach(statsToggle->toggle);
  for (const auto& tab : categoryToggles) clicks->Attach(tab->toggle);
  ShowAppearanceLock();
  content->SetActive(false);
}

void ApparelInventoryPanel::Open() {
  content->SetActive(true);
  detailsLocator->SetActive(false);
  for (const ApparelCategory& category : apparelCategories) {
    // With 12 pieces owned and 9 stored as seen, the tab shows 3. A stored number above the count
    // gives 0 instead of a negative blip.
    const int unseen = GearLogic::GearCountForSlotCode(category.name) - PlayerPrefsHelper::GetInt(category.seenKey);
    TabOf(&category).SetBlipCount(std::max(unseen, 0));
  }
}

Routine ApparelInventoryPanel::FadeIn() { return TweenSides::PlayAndWait(playTween, panelOnTweenGroup); }

Routine ApparelInventoryPanel::FadeOut() {
  // Neither Open() nor FadeIn() lifts this lock, so the panel needs LockPanel(false) before it
  // responds again.
  LockPanel(true);
  // The negative number selects the group for the way out: with the default, 200 brings the panel
  // in and -200 takes it away.
  co_await TweenSides::PlayAndWait(playTween, -panelOnTweenGroup);
  content->SetActive(false);
}

void ApparelInventoryPanel::LockPanel(bool isLocked) {
  for (Collider* collider : gameObject->FindAllInChildren<Collider>(GameObject::Search::All)) {
    // A swatch that the player has not unlocked stays disabled even when the rest of the panel is
    // released.
    const auto* swatch = collider->gameObject->Find<ApparelEquipmentVariationEntry>();
    collider->SetEnabled(!isLocked && (!swatch || swatch->IsUnlocked()));
  }
}

// ---- The tabs
DynamicToggle& ApparelInventoryPanel::TabOf(const ApparelCategory* category) const {
  // The index is the distance from the start of `apparelCategories`, so the third category gives
  // 2. The pointer must therefore lead into that array and not to a copy. Null stands for the
  // overview's tab.
  return category ? *categoryToggles.at(std::size_t(category - apparelCategories.data())) : *statsToggle;
}

const ApparelCategory* ApparelInventoryPanel::CategoryOfTab(const GameObject* tab) const {
  for (const ApparelCategory& category : apparelCategories) {
    if (TabOf(&category).gameObject == tab) return &category;
  }
  // Null means the overview's tab, but also an object that is no tab at all.
  return nullptr;
}

void ApparelInventoryPanel::ResetBlip(const ApparelCategory& category) {
  const int unseen = TabOf(&category).CurrentBlipCount();
  // Adds the blips shown rather than storing the current count: 9 seen and 3 shown give 12. A
  // piece gained since Open() thus still counts as unseen next time.
  if (unseen > 0) PlayerPrefsHelper::SetInt(category.seenKey, PlayerPrefsHelper::GetInt(category.seenKey) + unseen);
  TabOf(&category).SetBlipCount(0);
  GearLogic::RefreshBlips();
}

// ---- The grid
void ApparelInventoryPanel::Refresh() {
  setBonusEntry->Refresh();
  ShowGrid(grid->ShownCategory());
}

void ApparelInventoryPanel::ShowGrid(const ApparelCategory* category) {
  grid->SetCategory(category);
  // Set without a notification, because the switch is already under way.
  TabOf(category).toggle->Set(true, Toggle::Notify::No);
  setBonusEntry->HideInfo();
  grid->Fill();
  // Asked after Fill(), since the answer depends on the number of entries in the grid.
  setBonusEntry->SetScrollButtonVis(grid->HasMorePages());
  ShowView();
}

// ---- The two views
void ApparelInventoryPanel::SwitchToNewView() {
  (PlayerLogic::UseStatsGear() ? statsViewToggle : appearanceViewToggle)->Set(true, Toggle::Notify::No);
  setBonusEntry->HideInfo();
  ShowView();
}

// Appearance apparel has no effect on the game, so its view hides the statistics and dims the set bonus.
void ApparelInventoryPanel::ShowView() {
  using Direction = PlayTween::Direction;
  const bool isStats = PlayerLogic::UseStatsGear();
  setBonusEntry->SetDimmed(!isStats);
  PlayTweenHelper::PlayTweenGroup(playTween, statsEntryFlipTweenGroup,
                                  isStats ? Direction::Reverse : Direction::Forward, false);
  const Color color = isStats ? ColorLogic::JexGreen : ColorLogic::AppearanceModeBlue;
  statsToggle->ChangeHighlightColor(color);
  for (const auto& tab : categoryToggles) tab->ChangeHighlightColor(color);
}

void ApparelInventoryPanel::ShowAppearanceLock() {
  // The locked section and the appearance toggle exclude each other, so this has to run again
  // after an unlock.
  const bool isUnlocked = PlayerLogic::HasAppearanceGearUnlocked();
  apparelLockedSection->SetActive(!isUnlocked);
  appearanceViewToggle->gameObject->SetActive(isUnlocked);
}

Routine ApparelInventoryPanel::FadeOutRightPanel() {
  mainPanelOut = true;
  co_await TweenSides::PlayAndWait(playTween, -tabOnTweenGroup);
}

Routine ApparelInventoryPanel::FadeInRightPanel() {
  // Does nothing unless FadeOutRightPanel() ran before, so callers need not know where the right
  // panel is.
  if (std::exchange(mainPanelOut, false)) co_await TweenSides::PlayAndWait(playTween, tabOnTweenGroup);
}

// ---- The card
void ApparelInventoryPanel::CreateApparelItemsDetailsEntry(const ApparelItem& item) {
  using Card = ApparelInventoryGearDetailEntry;
  if (detailViewEntry) {
    detailViewEntry->gameObject->SetActive(false);
    detailViewEntry->gameObject->Destroy();
  }
  // The order of the tests matters. Default gear gets its own type in either view, and without the
  // unlock the card shows everything; only after that does the view decide.
  const Card::EntryType type = GearLogic::IsDefaultGear(item.gear->code)   ? Card::EntryType::Default
                               : !PlayerLogic::HasAppearanceGearUnlocked() ? Card::EntryType::All
                               : PlayerLogic::UseStatsGear()               ? Card::EntryType::StatsOnly
                                                                           : Card::EntryType::StyleOptionsOnly;
  detailsLocator->SetActive(true);
  detailViewEntry = Instantiate<Card>(Card::templateName, detailsLocator);
  detailViewEntry->Init(item, *player, type);
  detailViewEntry->AttachTo(*clicks);
}

Routine ApparelInventoryPanel::FadeItemDetailsIn() {
  // Not awaited, so the right panel and the card come in together.
  StartRoutine(FadeInRightPanel());
  // Keeps a tap on another tile from opening a second card while this one is moving.
  grid->LockAllEntries(true);
  co_await TweenSides::PlayAndWait(playTween, itemDetailOnTweenGroup);
  detailedViewPositioned = true;
  grid->LockAllEntries(false);
}

Routine ApparelInventoryPanel::FadeItemDetailsOut() {
  // Cleared before the way out and set after the way in, so it is true only while the card rests
  // in place.
  detailedViewPositioned = false;
  grid->LockAllEntries(true);
  co_await TweenSides::PlayAndWait(playTween, -itemDetailOnTweenGroup);
  // The card itself remains in `detailViewEntry` until the next one replaces it.
  detailsLocator->SetActive(false);
  grid->LockAllEntries(false);
}

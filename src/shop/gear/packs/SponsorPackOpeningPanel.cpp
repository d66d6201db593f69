/*
 * Stages the opening of packs: a separate scene draws the boxes into a texture, and the rewards
 * appear as cards in a scroll view. An Init function sets the boxes, AnimateIn brings them in,
 * OpenPack moves them aside, Reveal adds the cards one by one, and ClosePack sends the boxes off.
 * `cards` holds the cards in the order of their reveal, the newest last. Once the player skips,
 * `wantsAcceleratedAnimations` shortens both the cards that are there and those still to come.
 */
#include "shop/gear/packs/SponsorPackOpeningPanel.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/EnumConverter.h"
#include "core/strings/StringTable.h"
#include "core/util/JexUtilities.h"
#include "data/BundleLoader.h"
#include "data/FilesAwaited.h"
#include "data/LoadAssetsCommand.h"
#include "engine/data/Format.h"
#include "engine/draw/Camera.h"
#include "engine/draw/RenderTarget.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/templates/Template.h"
#include "services/AdjustHelper.h"
#include "shop/gear/SponsorLogic.h"
#include "shop/gear/packs/PackTiers.h"
#include "shop/gear/packs/SponsorBoxController.h"
#include "shop/gear/packs/SponsorPackAssetConfig.h"
#include "shop/gear/packs/SponsorPackReputationEntry.h"
#include "shop/gear/packs/SponsorPackRewardEntry.h"
#include "ui/ClickListener.h"
#include "ui/sound/SoundLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateSponsorPackOpeningPanel, SponsorPackOpeningPanel, "SponsorPackOpeningPanel", BaseWidth)

static std::string TitleOfPack(const SponsorPackData& pack) {
  // The bonus title goes before the others and names no tier. Below, a pack marked as both a
  // shootout and a weekly award gets the shootout title.
  if (pack.isBonusAward) return StringTable::GetString("bonusactivation.title");
  const char* key = pack.isShootoutAward ? "Shootouts.SponsorPackTitle"
                    : pack.isWeeklyAward ? "Inbox.storePackTitle"
                                         : "sponsorpackAwarded";
  return StringTable::GetFormattedString(key, PackTiers::DisplayName(pack.packTier));
}

void SponsorPackOpeningPanel::Init(const SponsorPackData& pack) {
  SetBoxes(TitleOfPack(pack), {{pack.packTier, pack.sponsorCode, 1}});
  tierLabel->SetText(EnumConverter::TierItemToLocalizedString(pack.playerTier));
  tierLabel->gameObject->SetActive(true);
}
void SponsorPackOpeningPanel::InitWithoutTier(const SponsorPackData& pack) {
  Init(pack);
  // Has to follow Init, which switches the label on.
  tierLabel->gameObject->SetActive(false);
}

void SponsorPackOpeningPanel::SetBoxes(const std::string& title, std::vector<BoxData> shown) {
  boxData = std::move(shown);
  // An award without packs needs a box, too.
  if (boxData.empty()) boxData.push_back({SponsorPackData::PackTier::Bronze, "None"});
  // The scene is made once, for the number of boxes in the first call. A later call reuses it, so
  // it must not bring more boxes than that.
  if (!boxController) {
    boxController = SponsorBoxController::Create(int(boxData.size()));
    Own(Ref<GameObject>(boxController->gameObject));
    const int height = JexUtilities::IsLowMemoryDevice() ? 256 : 512;
    // Twice as wide as high: 1024 by 512, or 512 by 256 on a device with little memory.
    boxController->camera->target = New<RenderTarget>(2 * height, height);
    boxTexture->SetTexture(boxController->camera->target);
  }
  for (std::size_t i = 0; i < boxData.size(); ++i) boxController->boxes[i]->SetTier(boxData[i].tier);
  // Lists start with the lowest tier, so the light takes the colour of the best box.
  tierLight->SetColor(PackTiers::ColorOf(boxData.back().tier));
  titleLabel->SetText(title);
  buttonLabel->SetText(StringTable::GetString("sponsor.openPack"));
  Offer(Choice::Nothing);
}

// `tapArea` covers the screen and stands in for the visible button.
void SponsorPackOpeningPanel::Offer(Choice choice) {
  buttonGeneric->gameObject->SetActive(choice == Choice::Button);
  skipSection->gameObject->SetActive(choice == Choice::Skip);
  tapArea->SetActive(choice != Choice::Nothing);
}
// One listener covers all three targets, so the same wait serves to open the box, to skip and to
// continue.
Ref<ClickListener> SponsorPackOpeningPanel::CreateClicklistener() const {
  return ListenTo(buttonGeneric, skipSection, tapArea);
}

// The box

Routine SponsorPackOpeningPanel::AnimateIn(Ref<BaseCommand> parentCommand) {
  // The textures come first, so that a box doesn't change its look while it is in view.
  co_await LoadTexturePack(parentCommand);
  PlayTweenHelper::PlayTweenGroup(playTween, panelOnStartGroup, true);
  boxController->SetTrigger("Enter_Box", "sponsorBox_enter");
  boxController->PlayEnterFX();
  // A loop that is still running is kept, so that two never overlap.
  if (!loopAudioSource) loopAudioSource = SoundLogic::LoopGUIAudioEvent(gameObject, "sponsorBox_idleLoop", -1);
}

Routine SponsorPackOpeningPanel::LoadTexturePack(Ref<BaseCommand> parentCommand) {
  const auto assets = LoadAssetsCommand::Create(parentCommand);
  assets->importance = Importance::Decoration;
  std::vector<AssetRef> looks;
  for (const BoxData& box : boxData) {
    const auto* found = SponsorPackAssetConfig::Instance().FindByIdTier(box.sponsorCode, box.tier);
    if (!found) DebugUtils::LogWarning("Unable to find sponsor pack config.");
    // A box without an entry adds an empty reference, which keeps `looks` in step with the boxes:
    // looks[1] always belongs to boxes[1].
    assets->Add(looks.emplace_back(found ? found->asset : AssetRef()));
  }
  const FilesAwaited awaited;
  co_await assets->RunAndWait();
  for (std::size_t i = 0; i < looks.size(); ++i) {
    // If nothing was loaded for a box, it keeps the plain model that SetTier chose.
    if (BundleLoader* look = assets->GetBundleLoader(looks[i])) boxController->boxes[i]->SetTextures(*look);
  }
  assets->Destroy();
}

Routine SponsorPackOpeningPanel::OpenPack() {
  if (loopAudioSource) loopAudioSource->Remove();
  // Cleared so that the next AnimateIn starts the loop again.
  loopAudioSource = nullptr;
  boxController->PlayOpenFX();
  boxController->PlayIdleFX();
  boxController->SetTrigger("Open_Box", "sponsorBox_open");
  co_await Seconds(openBoxDelay);
  boxController->SetTrigger("Idle_Opening");
  // The boxes make way for the cards, and share the left half of the screen.
  constexpr float scales[SponsorBoxController::MostBoxes] = {1, 0.86F, 0.62F};
  // One box keeps its size, two shrink to 0.86 and three to 0.62. The index can't fall below 0,
  // because SetBoxes never leaves the list empty.
  MoveStage(-330, scales[boxData.size() - 1]);
}

Routine SponsorPackOpeningPanel::ClosePack() {
  // Undoes the move made by OpenPack.
  MoveStage(0, 1);
  // Comes before the closing effects start, as it would remove those as well.
  boxController->ClearFX();
  boxController->PlayCloseFX();
  boxController->SetTrigger("Close_Box", "sponsorBox_closeExit");
  co_await Seconds(closeBoxDelay);
  // Not awaited, so the routine ends while the panel is still on its way out.
  PlayTweenHelper::PlayTweenGroup(playTween, panelOffStartGroup, true);
}

void SponsorPackOpeningPanel::MoveStage(float x, float scale) {
  constexpr float seconds = 0.4F;
  TweenPosition::BeginAside(stage, seconds, {x, 0})->ease = Ease::CubicInOut;
  TweenScale::Begin(stage, seconds, Vector3(scale))->ease = Ease::CubicInOut;
}

// The cards

Routine SponsorPackOpeningPanel::RevealItems(SponsorPackData pack) {
  return Reveal({pack.apparelItems.begin(), pack.apparelItems.end()}, pack.reputation, pack.packTier,
                inBetweenItemInterval);
}

Routine SponsorPackOpeningPanel::Reveal(std::vector<RewardItem> items, std::int32_t reputation,
                                        SponsorPackData::PackTier tier, double pauseBetweenItems) {
  // Keeps the player from scrolling while the cards move. AllowScrolling ends this.
  itemScrollView->movement = ScrollView::Movement::Custom;
  for (const RewardItem& item : items) {
    co_await RevealItem(item);
    // The flag is read anew for each card, so a skip drops the pauses that haven't begun yet.
    if (!wantsAcceleratedAnimations) co_await Seconds(pauseBetweenItems);
    // Room is made only if another card follows. Three items without reputation move up twice, and
    // with reputation three times. The addresses are compared, because two items may have equal
    // contents.
    if (&item != &items.back() || reputation > 0) co_await MakeRoom();
  }
  if (reputation > 0) co_await RevealReputation(reputation, tier);
  co_await AllowScrolling();
  // The button that opened the box now serves to continue.
  buttonLabel->SetText(StringTable::GetExpandedString("continueTxt"));
  ShowButton();
}

template <class Card>
Ref<Card> SponsorPackOpeningPanel::AddCard(const Ref<GameObject>& pattern) {
  const Ref<Card> card(PartOf<Card>(Instantiate(pattern, itemTable->gameObject)));
  // AccelerateAnimations reaches just the cards that exist at the time of the skip, so later ones
  // are sped up here.
  if (wantsAcceleratedAnimations) card->AccelerateReveal();
  cards.push_back(card);
  return card;
}

Routine SponsorPackOpeningPanel::RevealItem(RewardItem item) {
  const auto card = AddCard<SponsorPackRewardEntry>(packOpeningPrefab);
  // The card is already in the list, so the first one sees a size of 1 and becomes "RewardItem_0".
  card->gameObject->name = "RewardItem_" + std::to_string(cards.size() - 1);
  // Coins can come with a piece of gear or as a reward of their own, and both end in the same
  // conversion below.
  std::int64_t coins = 0, credits = 0;
  if (const auto* apparel = std::get_if<SponsorPackData::ApparelItem>(&item)) {
    card->Init(*apparel);
    coins = apparel->coins;
  } else if (const auto* equipment = std::get_if<EquipmentReward>(&item)) {
    card->InitEquipment(equipment->itemId, equipment->count);
  } else if (const auto* coinReward = std::get_if<CoinReward>(&item)) {
    card->InitCoins();
    coins = coinReward->coinValue;
  } else {
    card->InitCredits();
    credits = std::get<CreditReward>(item).creditValue;
  }
  co_await card->AnimateIn();
  if (coins > 0) co_await card->ConvertToCoins(coins);
  if (credits > 0) co_await card->ConvertToCredits(credits);
}

Routine SponsorPackOpeningPanel::RevealReputation(std::int32_t reputation, SponsorPackData::PackTier tier) {
  // This pause applies even if Reveal was given none between the items, as for a multi-pack award.
  if (!wantsAcceleratedAnimations) co_await Seconds(inBetweenItemInterval);
  const auto card = AddCard<SponsorPackReputationEntry>(packOpeningRewardPrefab);
  card->Init(tier, reputation);
  co_await card->AnimateIn();
  // Adds to what this panel has revealed before, because the sponsors are looked up by the total.
  revealedReputation += reputation;
  const int shownBefore = shownSponsors;
  // `shownSponsors` goes up with each sponsor found, so the loop moves on to the next one, and a
  // later reveal doesn't repeat those already shown.
  while (const auto sponsor = SponsorLogic::GetUnlockedSponsor(revealedReputation, shownSponsors)) {
    // The value before the increment is compared. Starting from 2, the rounds compare 2, 3 and 4
    // with 2, so the first sponsor appears at once and the others after a pause.
    if (shownSponsors++ > shownBefore) co_await Seconds(sponsorInterval);  // several sponsors share the card
    co_await card->ShowSponsorUnlock(*sponsor);
    // The event counts from one: index 0 is reported as "Apparel_UnlockedSponsor1".
    AdjustHelper::TrackEvent(Format("Apparel_UnlockedSponsor{0}", {SponsorLogic::SponsorIndex(*sponsor) + 1}));
  }
}

Routine SponsorPackOpeningPanel::MakeRoom() {
  // The earlier cards move in routines of their own, and only the newest is awaited below. They
  // start together, so the whole column moves up as one. There has to be at least one card.
  for (auto earlier = cards.rbegin() + 1; earlier != cards.rend(); ++earlier) {
    (*earlier)->StartRoutine((*earlier)->PositionForNextItem());
  }
  co_await cards.back()->PositionForNextItem();
}

// Lets the player scroll back to cards that have moved out of sight.
Routine SponsorPackOpeningPanel::AllowScrolling() {
  co_await NextFrame();
  // The cards were added and moved since the bounds were last needed, so these are worked out
  // afresh before scrolling is allowed.
  itemScrollView->InvalidateBounds();
  itemScrollView->movement = ScrollView::Movement::Vertical;
}

void SponsorPackOpeningPanel::AccelerateAnimations() {
  wantsAcceleratedAnimations = true;
  // One skip is enough, so there is nothing to click until the reveal ends and shows the button.
  Offer(Choice::Nothing);
  for (const Ref<PackCard>& card : cards) card->AccelerateReveal();
}

void SponsorPackOpeningPanel::ClearEntries() {
  // The list is emptied in the same step, so no destroyed card stays behind for a later MakeRoom
  // or skip.
  for (const Ref<PackCard>& card : std::exchange(cards, {})) card->gameObject->Destroy();
  // The player may have scrolled, and the next reveal has to start from the resting position.
  itemScrollView->ResetPosition();
}

/*
 * Runs the celebration as two routines side by side. `Init` fills in the texts and starts
 * `Celebrate`, which plays the sections in turn, and `LoadItems`, which fetches the catalogue
 * records meanwhile. They meet in `ShowItems`, which waits for `itemsReady` before it builds the
 * cards. Outside code follows progress through `currentState` and `itemsReadyToDisplay`, and
 * should ask for a click listener only when the cards exist, because it is attached to their
 * buttons.
 */
#include "progression/levels/LevelUpPanel.h"

#include "core/strings/EnumConverter.h"
#include "core/strings/StringTable.h"
#include "engine/ui/templates/Template.h"
#include "net/api/catalogue/GetMultiItemRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "state/player/PlayerLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateLevelUpPanel, LevelUpPanel, "LevelUpPanel", BaseWidth)

static void ShowWon(Label& sentence, Label& echo, std::int32_t amount, const char* endKey) {
  // The echo label comes first, because the sentence reads the formatted amount back from it.
  echo.SetText(ToText(amount, "N0"));
  sentence.SetText(StringTable::GetExpandedString("LevelUpWonBegExt") + echo.Text() +
                   StringTable::GetExpandedString(endKey));
}

void LevelUpPanel::Init(Content shown) {
  content = std::move(shown);
  // Keeps the first 16 offers. This happens before loading, so the request is limited too.
  if (content.items.size() > mostItems) content.items.resize(mostItems);
  creditsAwarded = content.extraCredits;
  coinsAwarded = content.extraCoins;
  if (const auto& message = content.newLevelMessage) {
    levelLabel->SetText(StringTable::GetExpandedString("LevelUpLevel") + ToText(message->level));
    creditsAwarded = message->Reward().creditsAwarded;
    coinsAwarded = message->Reward().coinsAwarded;
  }
  // Added on top of the level's reward, with fractions cut off: a level's 500 and a tier's 250.9
  // make 750.
  if (content.newTierMessage) creditsAwarded += std::int32_t(content.newTierMessage->credits);
  ShowWon(*creditsLabel, *creditsEchoLabel, creditsAwarded, "LevelUpWonEndExt");
  ShowWon(*coinsLabel, *coinsEchoLabel, coinsAwarded, "LevelUpWonCoinsEndExt");

  // `PlaySection` shows it again, but only for a new level; with just a tier or extra coins it
  // stays hidden.
  levelUpParent->gameObject->SetActive(false);
  levelUpAudio->Play();
  StartRoutine(Celebrate());
  if (!content.items.empty()) StartRoutine(LoadItems());
}

void LevelUpPanel::SetTitle(const std::string& text) {
  titleLabel->SetText(text);
  titleLabel->gameObject->SetActive(true);
}

// The sections

Routine LevelUpPanel::Celebrate() {
  if (content.newLevelMessage) co_await PlaySection(levelUpParent);
  if (content.newTierMessage) co_await ShowTierAnimation();
  // An award of zero has no section, rather than one that announces 0.
  if (creditsAwarded > 0) {
    currentState = STATE::CREDIT;
    co_await PlaySection(creditsParent);
    PlayerLogic::PlayerUpdate();
  }
  if (coinsAwarded > 0) {
    currentState = STATE::COINS;
    co_await PlaySection(coinsParent);
    PlayerLogic::PlayerUpdate();
  }
  // With items, the state stays at `UNLOCK` or `RENTAL` until `ClosePanel` is called.
  if (content.items.empty()) {
    currentState = STATE::CLOSE;
  } else {
    co_await ShowItems();
  }
}

// The section's tweens fade it in, hold it and fade it out.
Routine LevelUpPanel::PlaySection(Ref<PlayTween> section) {
  // Made transparent before it is activated, so that it doesn't flash up ahead of the fade-in.
  section->gameObject->Find<Widget>()->SetAlpha(0);
  section->gameObject->SetActive(true);
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(section, section->group);
  section->gameObject->SetActive(false);
}

// Uses the tier in the notice, because the player's own tier changes only with the next profile.
Routine LevelUpPanel::ShowTierAnimation() {
  tierUpParent->gameObject->SetActive(true);
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(tierUpParent, tierUpParent->group);
  currentState = STATE::TIERUP;
  co_await Seconds(1);
  co_await tierGridParent->Climb(EnumConverter::StringItemToTier(content.newTierMessage->displayName));
  co_await Seconds(3);
  tierUpParent->gameObject->SetActive(false);
  tierGridParent->gameObject->SetActive(false);
}

// The items

Routine LevelUpPanel::LoadItems() {
  const auto request = New<GetMultiItemRequest>();
  for (const ItemDef& offered : content.items) request->gameItemIds.push_back(offered.id);
  const auto runner = Own(ExecuteRequestCommand::Create(nullptr, request));
  // The request runs quietly behind the animation. A failure isn't retried automatically; it
  // leaves `loadedItems` empty.
  runner->allowAutoRetry = runner->showProgress = false;
  co_await Call(runner);
  if (runner->result == ExecuteRequestCommand::Result::Success) {
    loadedItems = content.items;
    const auto& records = request->response->items;
    for (ItemDef& offered : loadedItems) {
      // Offers carry equipment ids, so they are matched with `gameObjectId` and not with the
      // record's own `id`.
      const auto record = std::ranges::find(records, offered.id, &Item::gameObjectId);
      if (record != records.end()) offered.item = *record;
    }
    // Items that the store no longer sells have no price, so they aren't shown.
    std::erase_if(loadedItems, [](const ItemDef& offered) { return !offered.item; });
  }
  // Set after a failure too, or `ShowItems` would wait forever.
  itemsReady = true;
}

Routine LevelUpPanel::ShowItems() {
  currentState = STATE::UNLOCK;
  itemNameLabel->SetText("");
  itemsUnlockParent->SetActive(true);
  co_await Until([this] { return itemsReady; });
  loading->SetActive(false);

  CreateItems();
  // Set only after the cards exist, because `WaitForItemDisplay` ends here and its caller may then
  // use them.
  itemsReadyToDisplay = true;
  // The cards appear one after the other: at an interval of 0.25 seconds, four cards take one
  // second. The continue buttons follow the last one.
  for (const auto& card : levelUpItems) {
    card->FadeIn();
    co_await Seconds(*itemRevealInterval);
  }
  ShowContinueButtons();
}

// If a level offers rentals, only those are shown.
void LevelUpPanel::CreateItems() {
  // Checks the loaded list, so a rental that the store no longer has doesn't suppress the other
  // items.
  const bool showsRentals = LevelUpOffers::HasRentalItem(loadedItems);
  if (showsRentals) currentState = STATE::RENTAL;
  for (const ItemDef& offered : loadedItems) {
    if (showsRentals && offered.mode != DisplayMode::Rental) continue;
    const auto card = Instantiate(cardTemplate, itemTable);
    card->gameObject->name = "000" + ToText(levelUpItems.size()) + "_LevelupItem";
    // Invisible until `FadeIn`, though the card already takes its place in the table.
    card->gameObject->Find<Widget>()->SetAlpha(0);
    card->displayMode = offered.mode;
    card->Init(EquipmentDefRepository::Find(offered.id), offered.item);
    levelUpItems.push_back(card);
  }

  const std::string key = showsRentals ? "LevelUpRentalItemsEnd" : "LevelUpItemsEnd";
  // One rental uses the key "LevelUpRentalItemsEndSingleExt"; three unlocks give "3" followed by
  // the text of "LevelUpItemsEndExt". Without cards the label stays empty.
  if (levelUpItems.size() == 1) itemNameLabel->SetText(StringTable::GetString(key + "SingleExt"));
  if (levelUpItems.size() > 1)
    itemNameLabel->SetText(ToText(levelUpItems.size()) + StringTable::GetString(key + "Ext"));
}

// The shop isn't offered while further levels wait.
void LevelUpPanel::ShowContinueButtons() {
  const bool isLastLevel = ClientSession::Instance().newLevelMessages.size() <= 1;
  // During a game the waiting levels don't matter. A new tier rules the shop out in either case.
  const bool offersShop = !content.newTierMessage && (content.inGame || isLastLevel);
  continueButton->gameObject->SetActive(!offersShop);
  continueButton2->gameObject->SetActive(offersShop);
  zazUrazButton->gameObject->SetActive(offersShop);
}

// For LevelAndTierUpCommand

Until LevelUpPanel::WaitForCloseState() const {
  // The condition reads this panel, so the panel must outlive the wait.
  return Until([this] { return currentState == STATE::CLOSE; });
}
Until LevelUpPanel::WaitForItemDisplay() const {
  return Until([this] { return itemsReadyToDisplay; });
}

Routine LevelUpPanel::ClosePanel() {
  // Set before the fade, so waits for the close state can end while the panel is still fading out.
  currentState = STATE::CLOSE;
  closePanelTweenAlpha->PlayForward();
  co_await Seconds(closePanelTweenAlpha->duration);
}

Ref<ClickListener> LevelUpPanel::CreateClickListener() const {
  const auto clicks = ListenTo(continueButton, continueButton2, zazUrazButton);
  // Covers just the cards that exist now; a listener made before `CreateItems` would miss their
  // buttons.
  for (const auto& card : levelUpItems) {
    clicks->Attach(card->buyButton);
    clicks->Attach(card->rentButton);
  }
  return clicks;
}

void LevelUpPanel::EnableButtons(bool enable) {
  for (const auto* button : {&continueButton, &continueButton2, &zazUrazButton}) (*button)->SetEnabled(enable);
}
// Disables each card that isn't a coin item, including those with a buy button.
void LevelUpPanel::LockRegularRentals() {
  for (const auto& card : levelUpItems) {
    if (!card->IsCoinItem()) card->DisableButtons();
  }
}
void LevelUpPanel::LockCoinRentals() {
  for (const auto& card : levelUpItems) {
    if (card->IsCoinItem()) card->DisableButtons();
  }
}

GameObject* LevelUpPanel::FteReferenceSprite() const {
  // The first card in display order that has a purchase option.
  const auto offer = std::ranges::find_if(levelUpItems, &LevelUpItem::IsOnOffer);
  return offer == levelUpItems.end() ? nullptr : static_cast<GameObject*>((*offer)->fteReference);
}
GameObject* LevelUpPanel::FteContinueButtonReferenceSprite() const {
  // `ShowContinueButtons` activates exactly one of the two.
  return (continueButton->gameObject->IsActive() ? continueButton : continueButton2)->gameObject;
}

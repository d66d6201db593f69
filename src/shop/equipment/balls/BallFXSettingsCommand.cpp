/*
 * Runs the ball effects panel during a round. It makes sure that the effects and the store item
 * are loaded, opens the panel and handles one click at a time until a result is set. Equipping an
 * effect leaves the panel open, while closing it or choosing to purchase ends the loop. The game
 * session holds the effects, and the panel is refreshed from it after a change.
 */
#include "shop/equipment/balls/BallFXSettingsCommand.h"

#include "core/events/ApplicationEventManager.h"
#include "net/api/catalogue/GetItemRequest.h"
#include "net/transport/Send.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/equipment/balls/BallEffectCalls.h"
#include "shop/equipment/balls/BallFXSettingsPanel.h"
#include "shop/equipment/balls/SelectFlagEffectCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "state/game/rules/BallEffects.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

Routine BallFXSettingsCommand::RunInternal() {
  if (!GameLogic::Round().hasExtras || !GameLogic::CustomBallFXEnabled()) co_return;
  const auto game = GameLogic::ActiveGameSession();
  if (!game->hasAllBallEffects) co_await BallEffectCalls::Load(Ref<BaseCommand>(this));
  // Reads the flag again, since Load may have failed. The item is kept in ZazUrazLogic, so a later
  // run does not fetch it again.
  if (game->hasAllBallEffects && !*ZazUrazLogic::ballEffectsItem) co_await FetchStoreItem();

  fxSettingsPanel = OwnPanel(this, CreateBallFXSettingsPanel());
  co_await fxSettingsPanel->WaitForTween();
  if (game->hasAllBallEffects) {
    // The item is null here if its fetch failed, so the panel must accept a list of effects
    // without it.
    fxSettingsPanel->Init(game->ballEffects, ZazUrazLogic::ballEffectsItem->get());
  } else {
    fxSettingsPanel->InitWithNoEffectAvailable();
  }
  // An empty handler, so that the wheel scrolls the list without changing the club.
  ApplicationEventManager::onScrollWheel->Add(this, [](ApplicationEventManager::ScrollWheelDirection) {});

  const auto clicks = fxSettingsPanel->CreateClickListener();
  while (result == Result::None) {
    co_await clicks;
    co_await HandleClick(clicks->Pop());
    // Drops the clicks that arrived while this one was handled, so that a double click does not
    // send a second request.
    clicks->PopAll();
  }
  fxSettingsPanel->Hide(true);
}

Routine BallFXSettingsCommand::FetchStoreItem() {
  const auto request = New<GetItemRequest>(ZazUrazLogic::ballEffectItemId);
  // A failure shows no message and leaves the item unset, and the panel still opens.
  if (co_await Send(this, request, {.showFailureMessage = false, .allowCancel = CancelFlags::AfterError}))
    *ZazUrazLogic::ballEffectsItem = request->response;
}

Routine BallFXSettingsCommand::HandleClick(Ref<GameObject> clicked) {
  // Null for buttons outside a row, such as ButtonClose. The branches that use it expect a button
  // inside a SelectFXEntry.
  const Ref<SelectFXEntry> row(clicked->FindInParents<SelectFXEntry>());
  if (clicked->name == "ButtonClose") {
    result = Result::Close;
  } else if (clicked->name == "Button_NoBallEffect") {
    co_await Equip("none", "");
  } else if (clicked->name == "Button_AddEffect") {
    // The purchase is left to the caller, which finds the item to buy in groupItemId.
    result = Result::Purchase;
    groupItemId = row->ItemGroupKey();
  } else if (clicked->name == "Button_BallEffect" && row->effectReference) {
    const std::string code = row->effectReference->code;
    // The flag effect needs a second choice, the flag itself, which is sent as the sub-code. Other
    // effects send an empty one.
    co_await (code == ZazUrazLogic::flagEffectId ? ChooseFlag(code) : Equip(code, ""));
  }
}

Routine BallFXSettingsCommand::ChooseFlag(std::string code) {
  const auto choice = co_await Call(SelectFlagEffectCommand::Create(this));
  // With no flag chosen, or the one already equipped, there is nothing to send and the whole panel
  // closes.
  if (choice->flagCode.empty() || choice->flagCode == GameLogic::GetEquippedFlagCode()) {
    result = Result::Close;
  } else {
    co_await Equip(code, choice->flagCode);
  }
}

Routine BallFXSettingsCommand::Equip(std::string code, std::string subCode) {
  co_await BallEffectCalls::Equip(Ref<BaseCommand>(this), code, subCode);
  // Shows what the game now holds, not the requested code, so after a failed request the old
  // effect stays selected.
  fxSettingsPanel->UpdateSelectedEffect(GameLogic::Game().ballEffects);
}

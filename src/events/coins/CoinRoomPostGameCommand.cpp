/*
 * Decides after a game whether the configured prompt fits the current room and the player's stored
 * view count and hiding flag, then shows it and waits until the player leaves it.
 */
#include "events/coins/CoinRoomPostGameCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "core/settings/PlayerPrefsKey.h"
#include "events/coins/CoinRoomPostGamePanel.h"
#include "net/api/events/GetRiskPoolsRequest.h"
#include "state/game/rules/GameEventHandlers.h"
#include "ui/links/ExternalLinkLogic.h"

Routine CoinRoomPostGameCommand::RunInternal() {
  const auto& adverts = MobileConfigRepository::Vars().advertisement;
  // Held as a copy, so the same prompt is used through all the waits below.
  const auto prompt = adverts ? adverts->coinRoomPostGamePrompt : std::nullopt;
  const RiskPool* room = GameLogic::GetCurrentRiskPool();
  if (!prompt || !prompt->IsActive() || !room || room->name != prompt->coinRoomName) co_return;

  const std::string hiddenKey = PlayerPrefsKey::GetCoinRoomEndGamePromptHidden(prompt->promptId),
                    viewsKey = PlayerPrefsKey::GetCoinRoomEndGamePromptViews(prompt->promptId);
  const int views = PlayerPrefsHelper::GetInt(viewsKey);
  if (PlayerPrefsHelper::GetInt(hiddenKey) == 1 || views > prompt->maxViews) co_return;
  // Counted before the panel opens, however the player leaves it. The old number stays in views:
  // with hideOptionMinViews at 2, the option to hide appears from the third view.
  PlayerPrefsHelper::SetInt(viewsKey, views + 1);

  const auto panel = Own(CreateCoinRoomPostGamePanel());
  panel->Init(*prompt, views >= prompt->hideOptionMinViews);
  // A click on the link opens the page and keeps the panel waiting. The close button or going back
  // ends the loop.
  const auto clicks = ListenTo(panel->linkButton, panel->closeButton);
  while (co_await clicks->NextOrBack() == panel->linkButton->gameObject) ExternalLinkLogic::OpenUrl(prompt->linkUrl);
  if (panel->dontShowAgainToggle->Value()) PlayerPrefsHelper::SetInt(hiddenKey, 1);
}

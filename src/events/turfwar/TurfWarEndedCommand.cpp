/*
 * Shows the result of an ended turf war and logs it. Live events and the pending result in
 * SessionLogic both pass through ShowOnce, which starts a command only if none exists. The command
 * waits for a suitable moment, shows the panel, and clears the pending result once the panel is
 * closed.
 */
#include "events/turfwar/TurfWarEndedCommand.h"

#include "clubs/CCLogic.h"
#include "events/turfwar/TurfwarResultsPanel.h"
#include "multiplayer/RoomPlace.h"
#include "services/EventLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/player/PlayerLogic.h"
#include "state/session/PushedEvents.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

Ref<TurfWarEndedCommand> TurfWarEndedCommand::Create(BaseCommand* parent, const TurfWarEndEvent& end) {
  const auto command = TypedBaseCommand::Create(parent);
  // Copied, since the command may wait long after the event has been handled.
  command->end = end;
  return command;
}
void TurfWarEndedCommand::ShowOnce(BaseCommand* parent, const TurfWarEndEvent& end) {
  // Searches from the root, so a command under another parent counts too, even one that is still
  // waiting to show its panel.
  const bool isShown = FindCommand<TurfWarEndedCommand>(Root());
  if (!isShown && !SwingDeviceManager::IsDeviceMode() && CCLogic::TurfWarEnabled())
    Create(parent, end)->RunAndDestroy();
}
void TurfWarEndedCommand::ShowPending(BaseCommand* parent) {
  if (const auto end = *SessionLogic::untoldTurfWarEnd) ShowOnce(parent, *end);
}

Routine TurfWarEndedCommand::RunInternal() {
  co_await Until([] { return !RoomPlace::IsTaken(); });  // not while the player is about to play with others
  // Remembered for the comparison below. If another result replaces it while the panel is open,
  // the two differ and the newer one stays pending.
  const auto told = *SessionLogic::untoldTurfWarEnd;
  const auto resultsPanel = OwnPanel(this, CreateTurfwarResultsPanel());
  resultsPanel->Init(end);
  // Follows Init, because the coins are taken from the panel.
  Report(resultsPanel->YourCoins());
  const auto clicks = ListenTo(resultsPanel->closeButton);
  co_await clicks->NextOrBack();
  // Cleared only here: if a game closes the panel unread, the result is shown again after the game.
  if (*SessionLogic::untoldTurfWarEnd == told) *SessionLogic::untoldTurfWarEnd = nullptr;
  // This routine owns the panel, so the short wait afterwards keeps it alive while it leaves.
  resultsPanel->Leave();
  co_await Seconds(0.25);
}

void TurfWarEndedCommand::Report(const std::string& coins) const {
  // "W" is logged as 1, "L" as -1 and any other state as 0.
  const int won = end.matchState == "W" ? 1 : end.matchState == "L" ? -1 : 0;
  EventLogic::LogEvent("PlayerViewTurfWarEnd", "TurfWars", "TurfWarEnd", "", won,
                       {{"PlayerCountryClub", PlayerLogic::CurrentPlayer()->countryClub},
                        {"PlayerCountryClubTrophies", ToText(end.countryClubRating)},
                        {"OpponentCountryClub", end.opponentCountryClubName},
                        {"OpponentCountryClubTrophies", ToText(end.opponentCountryClubRating)},
                        {"CoinsBonusEarned", coins},
                        {"ClubXPBonusEarned", ToText(end.countryClubXpEarned)}});
}

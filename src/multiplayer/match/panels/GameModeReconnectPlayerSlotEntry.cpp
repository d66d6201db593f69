/*
 * Fills the entry of one player and keeps its status line up to date. SetTimeout stores a
 * deadline, Update turns it into a countdown text on each run, and ShowForfeited puts a fixed text
 * in its place. They all write through ShowStatus, which hides the wrapper when the text is empty.
 */
#include "multiplayer/match/panels/GameModeReconnectPlayerSlotEntry.h"

#include "core/strings/StringTable.h"
#include "core/text/DateTimeHelper.h"
#include "core/text/SteadyTime.h"
#include "core/text/StringHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "state/player/PlayerLogic.h"

void GameModeReconnectPlayerSlotEntry::Init(const Player& player) {
  nameLabel->SetText(player.username);
  levelLabel->SetText(ToText(player.level));
  tierLabel->SetText(PlayerLogic::TierOrHallOfFame(player.tier, player.hallOfFame));
  averageLabel->SetText(StringHelper::NumberOrDash(player.averageScore, "F2"));
  ShowStatus({});
  if (!player.region.empty()) {
    ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(player.region + ".png"), countryFlag,
                      ImageLoader::SetActive);
  }
  ImageLoader::Load(this, player.DisplayImageUrl(), pictureTexture);
}

void GameModeReconnectPlayerSlotEntry::SetTimeout(int seconds) {
  timeout = SteadyNow() + TimeSpan::FromSeconds(seconds);
}
void GameModeReconnectPlayerSlotEntry::Update() {
  if (!timeout) return;
  const TimeSpan left = *timeout - SteadyNow();
  // The countdown ends below one second instead of at zero: with 0.4 seconds left the deadline is
  // dropped and the status hidden. The forfeited text doesn't follow from this, it needs a call to
  // ShowForfeited.
  if (left < TimeSpan::FromSeconds(1)) {
    timeout.reset();
    return ShowStatus({});
  }
  ShowStatus(StringTable::GetExpandedString("Reconnection.ForfeitsIn") + "\n" +
             DateTimeHelper::MinutesAndSeconds(left));
}
void GameModeReconnectPlayerSlotEntry::ShowForfeited() {
  // Without this reset the next Update would write the countdown over the forfeited text.
  timeout.reset();
  ShowStatus(StringTable::GetExpandedString("Generic.Forfeited"));
}
void GameModeReconnectPlayerSlotEntry::ShowStatus(const std::string& text) {
  statusLabel->SetText(text);
  statusWrapper->SetActive(!text.empty());
}
// Both loads in Init are registered under this entry, so one call drops them together.
void GameModeReconnectPlayerSlotEntry::Destroyed() { ImageLoader::Remove(this); }

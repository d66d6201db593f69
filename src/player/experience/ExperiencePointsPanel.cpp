/*
 * Builds the cards of a round's experience and walks through them while the level bar fills. Init
 * stores the data and starts the opening tween; once that has finished, the cards are created and
 * the Tally routine starts. For each active card it centres the card, lets ExperienceTally add the
 * points if they count, and checks for a new level. EndTally then swaps the skip button for the
 * final buttons. SkipAnimation only sets a flag, which the routine and its pauses test.
 */
#include "player/experience/ExperiencePointsPanel.h"

#include "core/strings/StringTable.h"
#include "engine/ui/templates/Template.h"
#include "player/experience/ExperienceTally.h"
#include "services/adverts/JexLevelPlayManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"

PANEL(CreateExperiencePointsPanel, ExperiencePointsPanel, "ExperiencePointsPanel", BaseWidth)

void ExperiencePointsPanel::Created() { tally = PartOf<ExperienceTally>(gameObject); }

void ExperiencePointsPanel::Init(std::vector<AwardLevelExperience> awardLevels, std::int32_t total,
                                 std::optional<XpReward> reward, std::int32_t bonus) {
  awards = std::move(awardLevels);
  newExperience = total;
  firstMatchBonus = bonus;
  xpReward = std::move(reward);
  player = PlayerLogic::CurrentPlayer();
  tally->Begin(player, total);
  buttonTable->SetActive(false);
  // Depends on adverts being enabled at all; ExperienceMenuCommand hides the button after Init if
  // this player has no video to see.
  videoButton->gameObject->SetActive(JexLevelPlayManager::IsEnabled());
  centerOnChild = grid->Add<CenterOnChild>();
  centerOnChild->keepsViewFilled = true;

  playTween->OnceFinished(this, [this] {
    scrollView->ResetPosition();
    CreateEntries();
    StartRoutine(Tally());
  });
  playTween->Play();
}

Ref<ClickListener> ExperiencePointsPanel::CreateClickListener() const {
  return ListenTo(continueButton, skipButton, leftButton, rightButton, videoButton);
}

void ExperiencePointsPanel::SkipAnimation() { tally->skipAnimation = true; }

void ExperiencePointsPanel::CreateEntries() {
  // Without a session no cards are made. Tally then goes straight to EndTally, so the buttons
  // still appear.
  const auto session = GameLogic::HasGameSession() ? GameLogic::LocalMultiplayerSession() : nullptr;
  if (!session) return;
  const GameSession& game = GameLogic::Game();
  for (const ExperienceRow& row : ExperienceRowsOf(game, *session, awards, newExperience, firstMatchBonus))
    AddEntry()->Init(row);
  if (game.IsShootouts()) AddEntry()->InitShootout(game);
  if (!CanSeeRewardVideo()) return;
  // Comes last, because ShowVideoRewards centres the last entry to bring this card into view.
  videoRewardEntry = AddEntry();
  videoRewardEntry->gameObject->name = "ExperienceEntry_2000";
  videoRewardEntry->Init(ExperiencePointsEntry::Award::TotalXP);
}

Ref<ExperiencePointsEntry> ExperiencePointsPanel::AddEntry() {
  const auto entry = Instantiate(entryPrefab, grid);
  // The size is read before the card is added, so numbers start at 0. Two digits keep text order
  // and number order alike: ExperienceEntry_09 comes before ExperienceEntry_10.
  entry->gameObject->name =
      (entries.size() < 10 ? "ExperienceEntry_0" : "ExperienceEntry_") + std::to_string(entries.size());
  return entries.emplace_back(entry);
}

bool ExperiencePointsPanel::CanSeeRewardVideo() const {
  return xpReward && JexLevelPlayManager::Instance().HasRewardedVideoFor(player->csUserId);
}

void ExperiencePointsPanel::ShowVideoRewards(std::int32_t points) {
  // There is no such card if CreateEntries found no session or no available video.
  if (!videoRewardEntry) return;
  videoRewardEntry->ShowVideoRewards(StringTable::GetString("ExpPanel.Title9"), points);
  CenterOnEntry(LastEntry());
}

void ExperiencePointsPanel::ScrollEntryList(const GameObject* clicked) {
  // The cards at both ends can't be centred, so a step to the card next to them wouldn't scroll. Go to the end instead.
  constexpr int step = 2;
  const int next = centeredObjectIndex + (clicked == leftButton->gameObject ? -step : step);
  // With 8 cards LastEntry() is 7. A step right from 4 gives 6, which is above 5, so it goes to 7;
  // a step left from 3 gives 1, which is below 2, so it goes to 0. From 0, a step right stays at
  // 2.
  CenterOnEntry(next < step ? 0 : next > LastEntry() - step ? LastEntry() : next);
}

void ExperiencePointsPanel::CenterOnEntry(int index) {
  // Without cards LastEntry() is -1, and std::clamp is undefined if its upper bound lies below the
  // lower one.
  if (entries.empty()) return;
  centeredObjectIndex = std::clamp(index, 0, LastEntry());
  leftButton->SetEnabled(centeredObjectIndex > 0);
  rightButton->SetEnabled(centeredObjectIndex < LastEntry());
  centerOnChild->CenterOn(entries[std::size_t(centeredObjectIndex)]->gameObject);
}

// Counting animation

static float XOf(const ExperiencePointsEntry& entry) { return entry.gameObject->transform.Position().x; }

Routine ExperiencePointsPanel::Tally() {
  co_await NextFrame();
  if (!entries.empty()) {
    grid->SetActive(true);
    // The starting experience may already reach the next level, so this check comes before the
    // first card adds points.
    co_await tally->CheckForLevelUp(XOf(*entries.front()));
    CenterOnEntry(0);
    co_await tally->Pause(ExperienceTally::step);
  }
  // A skip leaves the remaining cards uncounted; the tally's End makes up for them by showing the
  // final experience.
  for (int index = 0; index <= LastEntry() && !tally->skipAnimation; ++index) {
    const Ref<ExperiencePointsEntry> entry = entries[std::size_t(index)];
    if (!entry->gameObject->IsActive()) continue;
    CenterOnEntry(index);
    // Other cards get their pause but don't move the bar. Points such as those for a hole in one
    // reach it with the total row.
    if (entry->isAward) tally->Add(entry->value);
    co_await tally->Pause(ExperienceTally::step);
    co_await tally->CheckForLevelUp(XOf(*entry));
  }
  EndTally();
}

void ExperiencePointsPanel::EndTally() {
  skipButton->gameObject->SetActive(false);
  buttonTable->SetActive(true);
  OnExperienceAnimationEnded.Raise();
  CenterOnEntry(LastEntry());
  scrollButtonsParent->SetActive(true);
  tally->End();
  for (const auto& entry : entries) entry->ShowFinalEntryState();
  if (videoRewardEntry) videoRewardEntry->OfferVideo();
}

/*
 * Loads the statistics for a scorecard when a section first needs them, with `updateStats` true as
 * long as they are missing.
 */
#include "play/hud/scorecard/ScorecardScreenCommand.h"

#include "play/game/flow/LoadGameStatsCommand.h"
#include "play/hud/scorecard/ScorecardBasePanel.h"

RoutineOf<bool> ScorecardScreenCommand::HasStats() {
  if (settings.updateStats) {
    const auto loader = co_await Call(LoadGameStatsCommand::Create(this));
    // A failed load leaves this true, so the next call tries again.
    settings.updateStats = !loader->isLoaded;
  }
  co_return !settings.updateStats;
}

Routine ScorecardScreenCommand::LoadStats(Ref<ScorecardBasePanel> panel) {
  if (!settings.updateStats) co_return;
  panel->DisableStatTabs();
  co_await HasStats();
  panel->RefreshStats();
  panel->EnableStatTabs();
}

Routine ScorecardScreenCommand::ShowSection(Ref<ScorecardBasePanel> panel, ScorecardSection section) {
  const bool needsStats = section == ScorecardSection::Stats || section == ScorecardSection::Swingmeter;
  if (needsStats) co_await LoadStats(panel);
  // If `updateStats` is still true after `LoadStats`, loading has failed.
  panel->SetSection(needsStats && settings.updateStats ? ScorecardSection::Score : section);
}

#include "events/coins/WeeklyRewardsDialogPanel.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "engine/ui/templates/Template.h"

PANEL(CreateWeeklyRewardsDialogPanel, WeeklyRewardsDialogPanel, "WeeklyRewardsDialogPanel", FixedSize)

void WeeklyRewardsDialogPanel::Init() {
  const auto& bonus = MobileConfigRepository::Vars().weeklyBonusSponsor;
  refreshLabel->SetText(StringTable::GetFormattedString("weeklyBonus.refresh", ToText(bonus.refreshesEvery)));
  for (const MobileConfig::Wins& win : bonus.wins) {
    Instantiate(winPrefab, wins)
        ->SetText(StringTable::GetFormattedString("weeklyBonus.winLine", ToText(win.position), win.packType));
  }
}

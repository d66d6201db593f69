/*
 * Loads the login calendar, draws its days and then handles taps in an endless loop. A tap on a
 * day that can't be collected toggles its info, and a tap on any other day runs Collect. `periods`
 * is the shared state: LoadCalendar fills it, Collect marks the claimed days in it, and the panel
 * is redrawn from it after each change. The tutorial tour may run alongside, and both outcomes of
 * Collect finish in EndTour.
 */
#include "shop/promotions/bonus/daily/DailyRewardsCommand.h"

#include <nlohmann/json.hpp>

#include "core/strings/StringTable.h"
#include "net/api/progression/RedeemLoginCalendarRewardsRequest.h"
#include "net/transport/Send.h"
#include "services/EventLogic.h"
#include "shop/promotions/bonus/BonusLogic.h"
#include "shop/promotions/bonus/BonusMenuPanel.h"
#include "shop/promotions/bonus/RewardDelivery.h"
#include "shop/promotions/bonus/daily/DailyRewardsDisplayCommand.h"
#include "shop/promotions/bonus/daily/DailyRewardsPanel.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/tours/FTEDailyRewardsCommand.h"
#include "ui/ClickListener.h"
#include "ui/NoClickPanel.h"
#include "ui/sound/SoundLogic.h"

static constexpr const char* calendarCode = "Fte7Day";

Ref<DailyRewardsCommand> DailyRewardsCommand::Create(BaseCommand* parent, DailyRewardsPanel* dailyRewardsPanel,
                                                     BonusMenuPanel* bonusMenuPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->dailyRewardsPanel = dailyRewardsPanel;
  command->bonusMenuPanel = bonusMenuPanel;
  return command;
}

bool DailyRewardsCommand::IsShowingFte() const { return fteDailyRewardsCommand && fteDailyRewardsCommand->IsRunning(); }

Routine DailyRewardsCommand::RunInternal() {
  // Covers the screen while the calendar and its pictures load. A picture that fails also counts
  // as loaded, so it can't keep the blocker up.
  const auto blocker = Own(NoClickPanel::CreateTransparent());
  co_await NextFrame();
  const bool isLoaded = co_await LoadCalendar();
  dailyRewardsPanel->DisplayDays(periods);
  while (!dailyRewardsPanel->AllLoaded()) co_await NextFrame();
  blocker->Destroy();
  if (isLoaded) StartTourIfDue();
  if (periods.empty()) co_return;

  const auto clicks = dailyRewardsPanel->CreateClickListener();
  for (;;) {
    co_await clicks;
    DailyRewardsEntry* day = clicks->Pop()->FindInParents<DailyRewardsEntry>();
    if (!day->CanCollect()) {
      day->ToggleInfo();
      continue;
    }
    // Only the tour's panel goes away here. What becomes of the tour itself is decided in EndTour,
    // once it is known whether the reward was collected.
    if (IsShowingFte()) {
      fteDailyRewardsCommand->HidePanel();
      fteDailyRewardsCommand->MarkFteComplete();
    }
    // Lives until the end of this pass, so it covers Collect on its failure path too.
    const BonusMenuPanel::Busy busy(bonusMenuPanel);
    co_await Collect();
    // Drops the taps that arrived during Collect, which would otherwise be handled next, against
    // days whose state has changed.
    clicks->PopAll();
  }
}

// Returns whether the request succeeded, not whether there is a calendar. Without one, `periods`
// keeps its old content, which is empty on the first load; RunInternal therefore tests for that
// separately.
RoutineOf<bool> DailyRewardsCommand::LoadCalendar() {
  const auto request = New<GetPlayerLoginCalendarRequest>();
  request->code = calendarCode;
  const std::string message = StringTable::GetExpandedString("webrequest.loadDailyRewards");
  if (!co_await Send(this, request, message)) co_return false;
  if (request->response->calendar) periods = request->response->calendar->periods;
  co_return true;
}

void DailyRewardsCommand::StartTourIfDue() {
  if (!FTELogic::ShowDailyRewards()) return;
  fteDailyRewardsCommand = FTEDailyRewardsCommand::Create(this, dailyRewardsPanel);
  fteDailyRewardsCommand->Run();
}

// Logs one event per day, with the rewards as a JSON object. Items, apparel packs and gear are
// listed under their own code and currencies under fixed names, for example {"Coins":500,"XP":20};
// other types are left out.
static void LogRedeemedDay(const PeriodRewards& day) {
  auto quantities = nlohmann::ordered_json::object();
  for (const ItemInboxMessageAttachment& reward : day.rewards) {
    switch (reward.type) {
      case AttachmentType::AddItem:
      case AttachmentType::AddApparelPack:
      case AttachmentType::AddGear: quantities[reward.code] = reward.quantity; break;
      case AttachmentType::AddCredits: quantities["Credits"] = reward.quantity; break;
      case AttachmentType::AddCoins: quantities["Coins"] = reward.quantity; break;
      case AttachmentType::AddXp: quantities["XP"] = reward.quantity; break;
      default: break;
    }
  }
  // Invalid UTF-8 in a code is replaced, because the default error handler would throw.
  const std::string dictionary = quantities.dump(-1, ' ', false, nlohmann::json::error_handler_t::replace);
  EventLogic::LogEvent(
      "FTERetentionRewards", "", "", "", {},
      {{"Program", calendarCode}, {"Day", std::to_string(day.calendarPeriod)}, {"RewardDictionary", dictionary}});
}

Routine DailyRewardsCommand::Collect() {
  const auto balance = BalanceMark::Now();
  // The request names only the calendar and not the tapped day, so the response can bring several
  // days at once.
  const auto request = New<RedeemLoginCalendarRewardsRequest>();
  request->code = calendarCode;
  const std::string message = StringTable::GetExpandedString("webrequest.redeemDailyReward");
  if (!co_await Send(this, request, message)) {
    co_await LoadCalendar();  // the day may have been collected after all
    dailyRewardsPanel->DisplayDays(periods);
    bonusMenuPanel->SetBlips();
    co_return co_await EndTour();
  }

  // Refers into the response, which `request` keeps alive across the waits below.
  const std::vector<PeriodRewards>& redeemed = request->response->periodRewards;
  for (const PeriodRewards& day : redeemed) LogRedeemedDay(day);
  SoundLogic::PlayGUIAudioEvent("otherAward");
  co_await Call(
      DailyRewardsDisplayCommand::Create(this, periods, dailyRewardsPanel->multipleRewardsEntry, redeemed, balance));

  for (const PeriodRewards& day : redeemed) {
    // Periods are numbered from 1: in a calendar of 7, period 7 marks index 6, while 0 or 8 is
    // skipped instead of reaching outside the vector.
    if (day.calendarPeriod < 1 || day.calendarPeriod > std::ssize(periods)) continue;
    periods[std::size_t(day.calendarPeriod - 1)].isClaimed = true;
  }
  dailyRewardsPanel->DisplayDays(periods);
  BonusLogic::UpdateClaimedDailyRewards(calendarCode);
  bonusMenuPanel->SetBlips();
  co_await RewardDelivery::ReloadProfile(Ref<BaseCommand>(this));
  co_await EndTour();
}

// Congratulates the player if the first reward was collected. Otherwise only ends the tour, so that the player can
// retry or leave.
Routine DailyRewardsCommand::EndTour() {
  if (!IsShowingFte()) co_return;
  const DailyRewardsEntry* first = dailyRewardsPanel->FindDay1();
  if (first && first->CanCollect()) co_return fteDailyRewardsCommand->Destroy();
  co_await fteDailyRewardsCommand->ShowCompletePopup();
}

/*
 * Runs the bonus menu as a loop over clicks. A chosen section goes through RunSection to the
 * SwitchTo routine, which fades the old view out, exits its command and creates the next one from
 * a table. A section that ends reports to OnSectionComplete, which may start another section or
 * leave the menu with a deep link. During a fade activeSection already names the new section while
 * activeCommand is still the old one. The panel and navHandle must exist before the first
 * RunSection, which uses both.
 */
#include "shop/promotions/bonus/BonusMenuCommand.h"

#include <array>
#include <stdexcept>

#include "core/strings/StringTable.h"
#include "data/images/DynamicButton.h"
#include "engine/ui/controls/Toggle.h"
#include "menu/header/HeaderEntry.h"
#include "progression/achievements/AchievementsCommand.h"
#include "progression/goals/GoalsCommand.h"
#include "progression/goals/GoalsDeepLink.h"
#include "services/ErrorTrackingManager.h"
#include "shop/StoreDeepLinks.h"
#include "shop/promotions/bonus/BonusMenuPanel.h"
#include "shop/promotions/bonus/EnterPromoCodeCommand.h"
#include "shop/promotions/bonus/daily/DailyBonusCommand.h"
#include "shop/promotions/bonus/games/ScratcherCommand.h"
#include "shop/promotions/bonus/games/SpinnerCommand.h"
#include "social/inbox/InboxCommand.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

namespace {
struct BonusSectionRow {
  const char* headerKey;
  Ref<BaseCommand> (*create)(BaseCommand* menu, BonusMenuPanel* panel);
};
// Gives each section's Create the same signature, so commands of different types fit one table of
// plain function pointers.
template <class Command>
Ref<BaseCommand> CreateSection(BaseCommand* menu, BonusMenuPanel* panel) {
  return Command::Create(menu, panel);
}

// Indexed by `Section`.
constexpr std::array<BonusSectionRow, 7> bonusSections{{
    {"ScratcherPanel.Inbox", CreateSection<InboxCommand>},
    {"Generic.Goals", CreateSection<GoalsCommand>},
    {"Generic.Achievements", CreateSection<AchievementsCommand>},
    {"ScratcherPanel.DailyBonus", CreateSection<DailyBonusCommand>},
    {"ScratcherPanel.Spin", CreateSection<SpinnerCommand>},
    {"ScratcherPanel.Scratcher", CreateSection<ScratcherCommand>},
    {"ScratcherPanel.RedeemCode", CreateSection<EnterPromoCodeCommand>},
}};
}  // namespace

Ref<BonusMenuCommand> BonusMenuCommand::Create(BaseCommand* parent, const BonusMenuDeepLink& link) {
  const auto command = TypedBaseCommand::Create(parent);
  command->startSection = link.startSection;
  return command;
}

Routine BonusMenuCommand::RunInternal() {
  ShowHeader();
  bonusMenuPanel = OwnPanel(this, CreateInboxBonusPanel());
  bonusMenuPanel->Init(startSection);
  // Not awaited, so the first section starts while the panel is still fading in.
  StartRoutine(bonusMenuPanel->FadeIn());
  // activeSection is still empty here and equals no section, so this call is not taken for a
  // repeat.
  RunSection(startSection);

  const auto clicks = bonusMenuPanel->CreateClickListener();
  // Sections disable this button while they wait for a reply or show a prize.
  navHandle->onBackButton.Add(this, [clicks = &*clicks] { clicks->FakeClick(nullptr); });
  for (;;) {
    co_await clicks;
    const Ref<GameObject> clicked = clicks->Pop();
    // The back button queues a null click, so it ends the loop in turn with the other clicks, and
    // result keeps its default, Back.
    if (!clicked) break;
    HandleClick(clicked);
  }
  co_await bonusMenuPanel->FadeOut();
}

void BonusMenuCommand::ShowHeader() {
  navHandle = HeaderCommand::TemplateAllExceptCC();
  navHandle->mode = HeaderMode::Sub;
  navHandle->swooshColor = ColorLogic::BonusHeader;
  navHandle->forceFullAnimation = true;
  HeaderEntry::Show(this, navHandle);
}
void BonusMenuCommand::SetHeaderLine(const std::string& text) {
  // exchange stores the new text and returns the old one, so an unchanged line does not update the
  // header.
  if (std::exchange(navHandle->headerLine, text) == text) return;
  if (HeaderCommand* header = HeaderCommand::Instance()) header->UpdateHandle(navHandle);
}

DailyBonusCommand* BonusMenuCommand::FindDailyBonus() const {
  // The cast gives null both when no command runs and when the command is of another section.
  return dynamic_cast<DailyBonusCommand*>(static_cast<BaseCommand*>(activeCommand));
}

void BonusMenuCommand::HandleClick(const GameObject* clicked) {
  if (const auto section = bonusMenuPanel->FindSectionOf(clicked)) return RunSection(*section);
  DailyBonusCommand* dailyBonus = FindDailyBonus();
  // Help and the two tabs act on the daily bonus command, so without it their clicks are dropped.
  if (!dailyBonus) return;

  using Mode = ViewDailyBonusPanel::Mode;
  // A click on the tab that is already open matches no branch, so its fade is not played again.
  if (clicked == bonusMenuPanel->helpToggle->gameObject) {
    dailyBonus->ClickedHelp();
  } else if (clicked == bonusMenuPanel->dailyRewardsButton->gameObject && dailyBonus->GetMode() != Mode::DailyRewards) {
    bonusMenuPanel->FadeOutDayBonus();
    dailyBonus->ClickedDailyRewards();
  } else if (clicked == bonusMenuPanel->dailyXPButton->gameObject && dailyBonus->GetMode() != Mode::DailyXP) {
    bonusMenuPanel->FadeInDayBonus();
    dailyBonus->ClickedDailyXP();
  }
}

void BonusMenuCommand::RunSection(Section section) {
  // The new section is stored before the fade. A second click on Spinner during the fade returns
  // here, while a click on Goals goes on and replaces the switch.
  if (std::exchange(activeSection, section) == section) return;
  bonusMenuPanel->MarkSection(section);
  // Two switches at once would each create a command. If the old one is stopped during its fade,
  // activeCommand is untouched, and the new switch exits it.
  if (switching) switching->Stop();
  switching = StartRoutine(SwitchTo(section));
  SetHeaderLine(StringTable::GetString(bonusSections.at(std::size_t(section)).headerKey));
}

void BonusMenuCommand::Follow(const BonusMenuDeepLink& link) {
  // While a view is busy the link is dropped, not kept for later, because a switch would end the
  // section that waits for a reply.
  if (!bonusMenuPanel->HasBusyView()) RunSection(link.startSection);
}

Routine BonusMenuCommand::SwitchTo(Section section) {
  // A switch that is stopped leaves this flag set; the one that replaces it clears it at its own
  // end.
  bonusMenuPanel->isLeavingView = true;
  co_await bonusMenuPanel->FadeOutEntry();
  // Exits only after the fade, because the section owns the view that is fading. There is no
  // command on the first switch or after a section has ended by itself.
  if (activeCommand) activeCommand->Exit();

  const Ref<BaseCommand> next = bonusSections.at(std::size_t(section)).create(this, bonusMenuPanel);
  next->onComplete.Add(this, &BonusMenuCommand::OnSectionComplete);
  // Handler and activeCommand are set before Run, because a section can end inside Run. Set
  // afterwards, activeCommand would point to a command that OnSectionComplete has already
  // destroyed.
  activeCommand = next;
  next->Run();
  if (activeSection != section) co_return;  // the section failed at once, and another switch has started
  StartRoutine(bonusMenuPanel->FadeInEntry());
  bonusMenuPanel->isLeavingView = false;
}

void BonusMenuCommand::OnSectionComplete(BaseCommand* ended) {
  // Cleared first, so that a switch started below does not exit the command that has just ended.
  activeCommand = nullptr;
  ended->Destroy();
  if (const auto* goals = dynamic_cast<GoalsCommand*>(ended)) {
    if (goals->result == GoalsCommand::CommandResult::Error) RunSection(Section::DailyBonus);
    if (goals->result == GoalsCommand::CommandResult::DeepLink) Follow(goals->deepLink);
  } else if (const auto* achievements = dynamic_cast<AchievementsCommand*>(ended)) {
    if (achievements->result == AchievementsCommand::CommandResult::Error) RunSection(Section::DailyBonus);
    if (achievements->result != AchievementsCommand::CommandResult::DeepLink) return;
    // A link to the goals is served by switching sections. This test comes before Follow, which
    // would close the menu.
    if (std::dynamic_pointer_cast<GoalsDeepLink>(achievements->deepLink)) return RunSection(Section::Goals);
    Follow(achievements->deepLink);
  } else if (const auto* inbox = dynamic_cast<InboxCommand*>(ended)) {
    if (inbox->result != InboxCommand::CommandResult::DeepLink) return;
    if (!inbox->deepLinkTo) {
      ErrorTrackingManager::LogHandledException(std::runtime_error("Null DeepLink to go to specified. Resuming Home"));
    }
    // A null link still leaves the menu, with the result Back.
    Follow(inbox->deepLinkTo);
  }
}

void BonusMenuCommand::Follow(const DeepLinkPtr& link) {
  if (const auto store = std::dynamic_pointer_cast<ZazUrazDeepLink>(link)) {  // leaving the store leads back here
    const auto here = std::make_shared<BonusMenuDeepLink>();
    // The way back leads to the section shown now, not to the one the menu was opened with.
    here->startSection = activeSection.value_or(startSection);
    store->back = here;
  }
  // Result and link are set before Exit, so they are in place when the command ends.
  result = link ? CommandResult::DeepLink : CommandResult::Back;
  deepLinkTo = link;
  Exit();
}

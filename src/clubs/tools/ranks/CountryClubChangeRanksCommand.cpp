/*
 * Runs the panel for picking a member's title. clubTitle starts as the present title, is replaced
 * if a title button is clicked, and is read by the caller once the command has ended.
 */
#include "clubs/tools/ranks/CountryClubChangeRanksCommand.h"

#include "clubs/tools/ranks/CC_ChangeRanksPanel.h"
#include "ui/OwnPanel.h"

Ref<CountryClubChangeRanksCommand> CountryClubChangeRanksCommand::Create(BaseCommand* parent,
                                                                         const CountryClubMemberData& member) {
  const auto command = TypedBaseCommand::Create(parent);
  command->clubTitle = member.countryClubTitle;
  return command;
}

Routine CountryClubChangeRanksCommand::RunInternal() {
  const auto ranksPanel = OwnPanel(this, CreateCC_ChangeRanksPanel());
  ranksPanel->SetCurrentTitle(clubTitle);
  const auto clicks = ranksPanel->CreateClickListener();
  const auto clicked = co_await clicks->NextOrBack();
  // Going back matches no button and keeps the present title, which the caller treats as no
  // change.
  clubTitle = ranksPanel->TitleOf(clicked).value_or(clubTitle);
  ranksPanel->SetCurrentTitle(clubTitle);
  co_await ranksPanel->TweenPanelOff();
}

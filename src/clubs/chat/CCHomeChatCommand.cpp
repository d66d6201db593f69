/*
 * Loads the club and its members, opens the chat panel, then runs a ClubChat on the panel's lines.
 */
#include "clubs/chat/CCHomeChatCommand.h"

#include "clubs/CCLogic.h"
#include "clubs/ClubLoading.h"
#include "clubs/CountryClubData.h"
#include "clubs/chat/CCHomeChatPanel.h"
#include "clubs/chat/ClubChat.h"
#include "ui/OwnPanel.h"

Routine CCHomeChatCommand::RunInternal() {
  const auto club = co_await ClubLoading::Club(Ref<BaseCommand>(this), csClubId);
  const auto members = co_await ClubLoading::Members(Ref<BaseCommand>(this), csClubId);
  const auto chatPanel = OwnPanel(this, CreateCCHomeChatPanel());
  // If the club is missing, a general name stands in; a missing member list becomes an empty one.
  const std::string clubName = club ? club->name : CCLogic::GetClubPublicName();
  co_await Call(
      ClubChat::Create(this, chatPanel->lines, clubName, members.value_or(std::vector<CountryClubMemberData>())));
}

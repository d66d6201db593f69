#include "clubs/members/CCHomeMembersCommand.h"

#include "clubs/CCLogic.h"
#include "clubs/ClubLoading.h"
#include "clubs/members/CCHomeMembersPanel.h"
#include "clubs/passes/CCBuyPassesCommand.h"
#include "player/profile/ShowProfileCommand.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

Routine CCHomeMembersCommand::RunInternal() {
  const auto club = co_await ClubLoading::Club(Ref<BaseCommand>(this), csClubId);
  const auto members = co_await ClubLoading::Members(Ref<BaseCommand>(this), csClubId);
  membersPanel = OwnPanel(this, CreateCCHomeMembersPanel());
  membersPanel->Init(members.value_or(std::vector<CountryClubMemberData>()),
                     club && CCLogic::IsMemberOfClubWithClubId(csClubId));
  membersPanel->onMember.Add(this, &CCHomeMembersCommand::ShowProfile);

  const auto clicks = ListenTo(membersPanel->giftPassesButton);
  for (;;) {
    co_await clicks;
    clicks->PopAll();
    co_await Call(CCBuyPassesCommand::Create(this, club, "MembersPanel"));
  }
}

void CCHomeMembersCommand::ShowProfile(const CountryClubMemberData& member) {
  StartRoutine(RunInPlaceOf(membersPanel, menuPanel, ShowProfileCommand::Create(this, member.csUserId)));
}

#include "clubs/old/CC_InfoPanel.h"

#include "clubs/CCLogic.h"
#include "clubs/CountryClubData.h"
#include "clubs/members/ClubMemberList.h"
#include "clubs/old/CC_InfoHomePanel.h"
#include "clubs/old/CC_InfoMessagesPanel.h"
#include "core/config/MobileConfigRepository.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "core/settings/PlayerPrefsKey.h"
#include "state/player/PlayerRules.h"
#include "ui/ClickListener.h"

PANEL(CreateCC_InfoPanel, CC_InfoPanel, "CC_InfoPanel", BaseWidth)

void CC_InfoPanel::Created() {
  const std::int64_t lastRead = PlayerPrefsHelper::GetLong(PlayerPrefsKey::ClubChatReadDate);
  lastReadDate = lastRead ? DateTime(lastRead) : DateTime::UtcNow();
  UpdateUnreadMessages(0);
  for (std::size_t index = 0; index < tabs.size(); ++index) {
    tabs[index]->onChange.Add(this, [this, index](::Toggle* tab) {
      if (tab->Value()) SwitchTabs(SubSection(index));
    });
  }
}

void CC_InfoPanel::UpdateClub(const CountryClubData& club) {
  const bool isClubMember = CCLogic::IsInClub() && club.csClubId == CCLogic::GetClubId();
  for (const SubSection ofMembers : {SubSection::News, SubSection::Tools}) {
    tabs[std::size_t(ofMembers)]->gameObject->SetActive(isClubMember);
  }
  homePanel->UpdateHome(club);
  messagesPanel->UpdateNews(club);
  toolsPanel->Init(club);
  const bool hasPasses = MobileConfigRepository::Vars().ccPassDef.has_value();
  giftButton->gameObject->SetActive(hasPasses && isClubMember && PlayerLogic::CanGiftPasses());
}

void CC_InfoPanel::SwitchTabs(SubSection section) {
  currentSelection = section;
  CC_InfoBasePanel* const panels[] = {homePanel,         messagesPanel, benefitsPanel,
                                      leaderboardsPanel, membersPanel,  toolsPanel};
  for (std::size_t index = 0; index < tabs.size(); ++index) {
    panels[index]->gameObject->SetActive(SubSection(index) == section);
  }
  tabs[std::size_t(section)]->Set(true, ::Toggle::Notify::No);
  panels[std::size_t(section)]->SetDefault();
  if (section == SubSection::News) MarkAsRead();
  onSection.Raise(section);
}

Ref<ClickListener> CC_InfoPanel::CreateClickListener() const {
  auto listener = ListenTo(giftButton);
  homePanel->AttachTo(*listener);
  toolsPanel->AttachTo(*listener);
  return listener;
}

// ---- Unread lines of the chat
void CC_InfoPanel::CountUnread(const std::vector<ClubMessage>& messages) {
  if (currentSelection == SubSection::News) return MarkAsRead();
  const auto isNew = [this](const ClubMessage& message) { return message.MessageDate() > lastReadDate; };
  UpdateUnreadMessages(unreadMessages + int(std::ranges::count_if(messages, isNew)));
}
void CC_InfoPanel::MarkAsRead() {
  PlayerPrefsHelper::SetLong(PlayerPrefsKey::ClubChatReadDate, DateTime::UtcNow().Ticks());
  UpdateUnreadMessages(0);
}
void CC_InfoPanel::UpdateUnreadMessages(int count) {
  unreadMessages = count;
  unreadMessagesLabel->SetText(ToText(count));
  unreadMessagesParent->SetActive(count > 0);
}

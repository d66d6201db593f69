#pragma once
#include "clubs/old/CC_InfoBenefitsPanel.h"
#include "clubs/old/CC_InfoLeaderboardsPanel.h"
#include "clubs/old/CC_InfoToolsPanel.h"
#include "engine/data/DateTime.h"
#include "net/api/clubs/GetCountryClubMessagesRequest.h"

class CC_InfoHomePanel;
class CC_InfoMessagesPanel;
class ClubMemberList;
class Toggle;

// A club's information in sections, some of them only for members.
class CC_InfoPanel final : public BasePanel {
 public:
  enum class SubSection { Home, News, Benefit, Leaderboard, Member, Tools };

  void UpdateClub(const CountryClubData& club);
  void SwitchTabs(SubSection section);
  Event<void(SubSection)> onSection;
  Ref<ClickListener> CreateClickListener() const;

  // Lines of the chat count as unread while another section is shown.
  void CountUnread(const std::vector<ClubMessage>& messages);

  Part<CC_InfoHomePanel> homePanel{this, "homePanel"};
  Part<CC_InfoMessagesPanel> messagesPanel{this, "messagesPanel"};
  Part<CC_InfoBenefitsPanel> benefitsPanel{this, "benefitsPanel"};
  Part<CC_InfoLeaderboardsPanel> leaderboardsPanel{this, "leaderboardsPanel"};
  Part<ClubMemberList> membersPanel{this, "membersPanel"};

 private:
  void Created() override;
  void MarkAsRead();
  void UpdateUnreadMessages(int count);

  PartList<::Toggle> tabs{this, "tabs"};  // in the order of `SubSection`
  Part<CC_InfoToolsPanel> toolsPanel{this, "toolsPanel"};
  Part<Button> giftButton{this, "giftButton"};
  Part<Label> unreadMessagesLabel{this, "unreadMessagesLabel"};
  Part<GameObject> unreadMessagesParent{this, "unreadMessagesParent"};

  SubSection currentSelection = SubSection::Home;
  DateTime lastReadDate;
  int unreadMessages = 0;
};

Ref<CC_InfoPanel> CreateCC_InfoPanel();

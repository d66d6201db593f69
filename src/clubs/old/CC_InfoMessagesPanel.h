#pragma once
#include "clubs/chat/ClubChatLines.h"
#include "clubs/lists/CC_InfoBasePanel.h"

struct CountryClubData;

// A line of news.
class CC_SystemMessageEntry final : public TemplateParts {
 public:
  Part<Label> message{this, "newsMessage"};
};

// What the club tells its members, and what they say to each other.
class CC_InfoMessagesPanel final : public CC_InfoBasePanel {
 public:
  void UpdateNews(const CountryClubData& club);
  void SetDefault() override { lines->ResetScrollPos(); }

  Part<ClubChatLines> lines{this, "lines"};

 private:
  Part<CC_SystemMessageEntry> newsPrefab{this, "newsPrefab"};
  Part<GameObject> newsGrid{this, "newsGrid"};
};

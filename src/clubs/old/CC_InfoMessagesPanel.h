#pragma once
#include "clubs/lists/CC_InfoBasePanel.h"

class ClubChatLines;
class Label;
struct CountryClubData;

// A line of news.
class CC_SystemMessageEntry final : public TemplateParts {
 public:
  Part<Label> message{this, "newsMessage"};
};

// The club's news and its chat.
class CC_InfoMessagesPanel final : public CC_InfoBasePanel {
 public:
  CC_InfoMessagesPanel();
  ~CC_InfoMessagesPanel() override;

  void UpdateNews(const CountryClubData& club);
  void SetDefault() override;

  Part<ClubChatLines> lines{this, "lines"};

 private:
  Part<CC_SystemMessageEntry> newsPrefab{this, "newsPrefab"};
  Part<GameObject> newsGrid{this, "newsGrid"};
};

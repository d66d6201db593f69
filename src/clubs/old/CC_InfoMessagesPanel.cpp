#include "clubs/old/CC_InfoMessagesPanel.h"

#include "clubs/CountryClubData.h"
#include "clubs/chat/ClubChatLines.h"
#include "core/text/StringHelper.h"

CC_InfoMessagesPanel::CC_InfoMessagesPanel() = default;
CC_InfoMessagesPanel::~CC_InfoMessagesPanel() = default;

void CC_InfoMessagesPanel::SetDefault() { lines->ResetScrollPos(); }

void CC_InfoMessagesPanel::UpdateNews(const CountryClubData& club) {
  for (const auto& line : std::vector(newsGrid->Children())) line->DestroyNow();
  for (const std::string& message : {club.message, club.message2, club.message3}) {
    if (message.empty()) continue;
    const std::string text =
        StringHelper::ReplaceHTMLTagWithConditional(StringHelper::DecodeXmlCharacterEntities(message));
    Instantiate(newsPrefab, newsGrid)->message->SetText(text);
  }
}

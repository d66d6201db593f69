#include "clubs/old/CC_InfoMessagesPanel.h"

#include "clubs/CountryClubData.h"
#include "core/text/StringHelper.h"

void CC_InfoMessagesPanel::UpdateNews(const CountryClubData& club) {
  for (const auto& line : std::vector(newsGrid->Children())) line->DestroyNow();
  for (const std::string& message : {club.message, club.message2, club.message3}) {
    if (message.empty()) continue;
    const std::string text =
        StringHelper::ReplaceHTMLTagWithConditional(StringHelper::DecodeXmlCharacterEntities(message));
    Instantiate(newsPrefab, newsGrid)->message->SetText(text);
  }
}

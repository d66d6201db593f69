/*
 * Fills the chat rows that no player wrote. A message about a player gets a text and a picture,
 * while the row about the chat's state gets an icon, a bubble colour and a text. The three setters
 * of that row differ in these values alone and pass them to SetEntry.
 */
#include "social/chat/ChatSystemMessage.h"

#include "core/strings/StringTable.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "ui/look/ColorLogic.h"

void MultiplayerChatSystemMessage::Init(const std::string& text, const std::string& imageUrl) {
  if (!text.empty()) SetMessage(text);
  // The picture is optional in the template, so it is tested before loading.
  if (playerImage && !imageUrl.empty()) ImageLoader::Load(this, imageUrl, playerImage);
}

// The state is a word that also serves as a title, and may begin with a capital.
static std::string ChatIs(const char* stateKey) {
  // With the strings "Chat" and "Enabled" this gives "Chat enabled".
  return StringTable::GetExpandedString("Generic.Chat") + " " + ToLower(StringTable::GetExpandedString(stateKey));
}

void MPChatInteractionEntry::SetChatEnabled() {
  SetEntry(chatEnabledIcon, ColorLogic::Green, colors::White, ChatIs("Generic.Enabled"));
}
void MPChatInteractionEntry::SetChatDisabled() {
  SetEntry(chatDisabledIcon, ColorLogic::Red, colors::White, ChatIs("Generic.Disabled"));
}
void MPChatInteractionEntry::SetChatBlocked() {
  SetEntry(chatBlockIcon, ColorLogic::Gold, colors::Black,
           StringTable::GetExpandedString("MPChatPanel.BlockedMessage"));
}

void MPChatInteractionEntry::SetEntry(const std::string& iconName, const Color& bubble, const Color& iconColor,
                                      const std::string& text) {
  icon->SetName(iconName);
  icon->SetColor(iconColor);
  bubbleColor->ChangeColor(bubble);
  message->SetText(text);
}

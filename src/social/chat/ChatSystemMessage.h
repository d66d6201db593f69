#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"
#include "ui/tweens/DynamicColorTween.h"

// A row of a chat that no player wrote.
class ChatSystemMessage : public TemplateParts {
 public:
  void UpdateVisuals(bool isPanelOpen) { gameObject->SetActive(isPanelOpen); }

  Part<Label> message{this, "message"};
};

// A message about a player, with the player's picture. The template's default text says that the player has left.
class MultiplayerChatSystemMessage final : public ChatSystemMessage {
 public:
  void Init(const std::string& text, const std::string& imageUrl);  // empty arguments keep the template's defaults
  void SetMessage(const std::string& text) { message->SetText(text); }

 private:
  Part<TextureWidget> playerImage{this, "playerImage", Optional};
};

// Says that the player has switched the chat on or off, or blocked it.
class MPChatInteractionEntry final : public ChatSystemMessage {
 public:
  void SetChatEnabled();
  void SetChatDisabled();
  void SetChatBlocked();

 private:
  void SetEntry(const std::string& iconName, const Color& bubble, const Color& iconColor, const std::string& text);

  Value<std::string> chatEnabledIcon{this, "chatEnabledIcon", ""};
  Value<std::string> chatDisabledIcon{this, "chatDisabledIcon", ""};
  Value<std::string> chatBlockIcon{this, "chatBlockIcon", ""};
  Part<Sprite> icon{this, "icon"};
  Part<DynamicColorTween> bubbleColor{this, "bubbleColor"};
};

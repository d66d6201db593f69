/*
 * Holds the recipient and the message of a gift, and reports its button clicks through one
 * listener. Init() attaches the buttons and sets the state without a recipient, so it has to run
 * before SetRecipient(), whose choice it would otherwise wipe.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/templates/TemplateParts.h"
#include "ui/ClickListener.h"

struct FriendData;

// The form for a gift's recipient and message.
class TopShopCheckoutGiftEntry final : public TemplateParts {
 public:
  static constexpr const char* templateName = "DynamicEntries/Topshop/TopShopCheckoutGiftEntry";

  void Init();
  void SetRecipient(const FriendData& recipient);
  void ClearRecipient();
  void NameAlert(const std::string& text);
  void ClearAlert();
  const std::string& Message() const { return messageInput->Value(); }
  // Hands out the same listener on each call, so all callers share one stream of clicks.
  Ref<ClickListener> CreateClickListener() const { return click; }

  std::string playerName;  // empty: nobody is chosen
  Part<Button> chooseFriendButton{this, "chooseFriendButton"};
  Part<Button> findPlayerButton{this, "findPlayerButton"};
  Part<Button> cancelButton{this, "cancelButton"};

 private:
  void ShowRecipient(const std::string& text);

  Part<GameObject> nameAlertSection{this, "nameAlertSection"};
  Part<Label> nameAlertLabel{this, "nameAlertLabel"};
  Part<Label> recipientLabel{this, "recipientLabel"};
  Part<TextInput> messageInput{this, "messageInput"};
  const Ref<ClickListener> click = New<ClickListener>();
};

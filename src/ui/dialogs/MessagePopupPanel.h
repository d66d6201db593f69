#pragma once
#include <functional>

#include "engine/ui/Label.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The label and the function of a popup's button. The function returns whether the popup stays open.
struct MessagePopupButton {
  std::string buttonName;
  std::function<bool()> buttonFunction;
};

// A title, a text, and one to three buttons from left to right.
struct MessagePopupFunction {
  std::string mainWarningText, subWarningText;
  std::vector<MessagePopupButton> buttons;
};
inline MessagePopupFunction OneButtonPopup(std::string title, std::string text, MessagePopupButton button) {
  return {std::move(title), std::move(text), {std::move(button)}};
}

class MessagePopupPanel final : public BasePanel {
 public:
  void Init(const MessagePopupFunction& function);
  Ref<ClickListener> CreateClickListener() const;  // for the visible buttons
  bool Click(const GameObject* clicked) const;     // returns whether the popup stays open

 private:
  struct Place {
    Part<GameObject> button;
    Part<Label> label;
    std::function<bool()> function;
  };
  Part<Label> errorMessageTitleLabel{this, "errorMessageTitleLabel"};
  Part<Label> errorMessageDescriptionLabel{this, "errorMessageDescriptionLabel"};
  Place left{{this, "leftButton"}, {this, "leftButtonLabel"}, {}};
  Place middle{{this, "middleButton"}, {this, "middleButtonLabel"}, {}};
  Place right{{this, "rightButton"}, {this, "rightButtonLabel"}, {}};
};

Ref<MessagePopupPanel> CreateMessagePopupPanel();

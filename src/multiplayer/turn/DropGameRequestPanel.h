#pragma once
#include "engine/ui/Label.h"
#include "ui/BasePanel.h"
#include "ui/widgets/ButtonWithLabel.h"

class ClickListener;

// A dialog about ending the game without a result, with one or two buttons.
class DropGameRequestPanel final : public BasePanel {
 public:
  void InitWithChoice(const std::string& title, const std::string& description, const std::string& declineText,
                      const std::string& acceptText);
  void InitDecline(const std::string& title, const std::string& description);  // with an OK button only
  Ref<ClickListener> CreateClickListener() const;
  bool IsAccept(const GameObject* clicked) const;

 private:
  void SetLabels(const std::string& title, const std::string& description);

  Part<ButtonWithLabel> declineButton{this, "declineButton"};
  Part<ButtonWithLabel> acceptButton{this, "acceptButton"};
  Part<Label> titleLabel{this, "titleLabel"};
  Part<Label> descriptionLabel{this, "descriptionLabel"};
};

Ref<DropGameRequestPanel> CreateDropGameRequestPanel();

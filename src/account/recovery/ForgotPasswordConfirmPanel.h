#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class ForgotPasswordConfirmPanel final : public BasePanel {
 public:
  void Init(const std::string& address, bool success);
  Ref<ClickListener> CreateClickListener() const { return ListenTo(closeButton); }

 private:
  Part<Label> title{this, "title"};
  Part<Label> description{this, "description"};
  Part<Label> email{this, "email"};
  Part<GameObject> arrow{this, "arrow"};      // shown on success
  Part<GameObject> warning{this, "warning"};  // shown on failure
  Part<Button> closeButton{this, "closeButton"};
};

Ref<ForgotPasswordConfirmPanel> CreateForgotPasswordConfirmPanel();

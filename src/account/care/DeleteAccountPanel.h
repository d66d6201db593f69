#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/controls/Toggle.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Makes sure that the player wants to delete the account, and says goodbye.
class DeleteAccountPanel final : public BasePanel {
 public:
  enum class Proof { Password, Word };

  void ConfirmAccountDeletion(Proof proof);
  const std::string& Input() const { return passwordInput->Value(); }
  void ShowError(const std::string& text);
  void ShowGoodBye();
  Ref<ClickListener> CreateClickListener() const {
    return ListenTo(closeButton, cancelButton, deleteButton, okayButton);
  }

 private:
  void Created() override;
  void OnPasswordToggleChange(Toggle* toggle);
  void SetTexts(const std::string& header, const std::string& body);

  Part<GameObject> passwordSection{this, "passwordSection"};
  Part<GameObject> passwordErrorSection{this, "passwordErrorSection"};
  Part<Label> headerLabel{this, "headerLabel"};
  Part<Label> bodyLabel{this, "bodyLabel"};
  Part<Label> passwordError{this, "passwordError"};
  Part<TextInput> passwordInput{this, "passwordInput"};
  Part<Toggle> passwordVisibilityToggle{this, "passwordVisibilityToggle"};
  Part<Button> closeButton{this, "closeButton"};
  Part<Button> cancelButton{this, "cancelButton"};
  Part<Button> deleteButton{this, "deleteButton"};
  Part<Button> okayButton{this, "okayButton"};
};

Ref<DeleteAccountPanel> CreateDeleteAccountPanel();

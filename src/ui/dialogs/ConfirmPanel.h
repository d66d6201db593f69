#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// A dialog that asks for an answer: a title, a message, up to three buttons. Many templates share this class.
class ConfirmPanel final : public BasePanel {
 public:
  enum class ConfirmPanelResult { Cancel, Confirm, Close };
  ConfirmPanelResult result = ConfirmPanelResult::Cancel;  // of `RunConfirmPanel`

  Part<Label> headerLabel{this, "headerLabel", Optional};
  Part<Label> messageLabel{this, "messageLabel", Optional};
  Part<Label> cancelLabel{this, "cancelLabel", Optional};
  Part<Label> confirmLabel{this, "confirmLabel", Optional};
  PartList<Label> otherLabels{this, "otherLabels", Optional};
  Part<Button> cancelButton{this, "cancelButton", Optional};
  Part<Button> confirmButton{this, "confirmButton", Optional};
  Part<Button> closeButton{this, "closeButton", Optional};

  // A button without a text is hidden.
  void SetLabels(const std::string& header, const std::string& body, const std::string& cancel,
                 const std::string& confirm);
  void SetHeaderLabel(const std::string& text);
  void SetMessageLabel(const std::string& text);
  void SetCancelLabel(const std::string& text);
  void SetConfirmLabel(const std::string& text);
  void SetLabelsAndHideButtons(const std::string& header, const std::string& body);
  void SetOtherLabels(int index, const std::string& text);
  void SetExitLabels();  // asks whether to leave the game

  Ref<ClickListener> CreateClickListener() const;
  bool IsConfirmButton(const GameObject* clicked) const;
  int ExitTween() const { return exitTween; }  // -1: no exit animation

  // For owners that drive the dialog themselves: waits for an answer, then destroys the panel and sets its result. The
  // back key cancels.
  static Routine RunConfirmPanel(Ref<ConfirmPanel> panel);

 private:
  Value<int> exitTween{this, "exitTween", -1};
};

Ref<ConfirmPanel> CreateConfirmPanel();
Ref<ConfirmPanel> CreateSkyTrakConfirmPanel();
Ref<ConfirmPanel> CreateCoinGameConfirmPanel();
Ref<ConfirmPanel> CreateAllInConfirmPanel();
Ref<ConfirmPanel> CreateCCConfirmPanel();
Ref<ConfirmPanel> CreateCC2ButtonConfirmPanel();
Ref<ConfirmPanel> CreateChatBlockConfirmPanel();
Ref<ConfirmPanel> CreateBlockedInfoPanel();
Ref<ConfirmPanel> CreateCCAutoJoinDenyInvitationConfirmation();
Ref<ConfirmPanel> CreateCCBuyPassesConfirmationPanel();
Ref<ConfirmPanel> CreateCCJoinConfirmation();
Ref<ConfirmPanel> CreateCCJoinMessage();
Ref<ConfirmPanel> CreateCCMembershipRequestedPanel();
Ref<ConfirmPanel> CreateCCMessageModalPanel();
Ref<ConfirmPanel> CreateCCNewClubCreatedWelcomeMessage();
Ref<ConfirmPanel> CreateCCSuperPassesPanel();
Ref<ConfirmPanel> CreateCCWarningPanel();
Ref<ConfirmPanel> CreateCodeErrorPanel();
Ref<ConfirmPanel> CreateCountryClubCourseHoleInfoPanel();
Ref<ConfirmPanel> CreateCountryClubCustomCourseConfirmExitPanel();
Ref<ConfirmPanel> CreateCountryClubSkipConfirmationPanel();
Ref<ConfirmPanel> CreateGameModeLoadingPanel();
Ref<ConfirmPanel> CreateTrainingConfirmExitPanel();

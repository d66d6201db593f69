#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "tutorial/training/coach/MarbrookLogic.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The coach's speech bubble.
class FTEMarbrookAdvisorEntry final : public TemplateParts {
 public:
  Part<Button> buttonContinue{this, "buttonContinue"};

  void Init(const std::string& text) { message->SetText(text); }
  void Init(const MarbrookLogic::MarbrookAdivse& advice);
  void ShowButton(const std::string& text);
  void HideButton();

 private:
  Part<Label> message{this, "message"}, buttonText{this, "buttonText"};
  Part<PlayTween> playTween{this, "playTween"};
  Value<int> showButtonTweenGroup{this, "showButtonTweenGroup", 20};
  Value<int> hideButtonTweenGroup{this, "hideButtonTweenGroup", 40};
  bool isButtonShowing = false;
};

// The coach, who stays for a whole training and gives one piece of advice at a time. The training handles `exitButton`.
class FTEMarbrookPanel final : public BasePanel {
 public:
  Part<Button> exitButton{this, "exitButton"};

  void Init(const MarbrookLogic::MarbrookAdivse& advice);
  void QueueAdvice(MarbrookLogic::MarbrookAdivse advice);  // after the time to read the current advice
  Ref<ClickListener> CreateClicklistener() const;          // for the continue button; call Init() before
  void AllowContinue(const std::string& buttonText);
  void ShowAdvise() { SetAdviseVisible(true); }
  void HideAdvise() { SetAdviseVisible(false); }
  void SetMarbrookMessage(const std::string& text);

 private:
  void OnHide() override;
  void SetAdviseVisible(bool isVisible);
  Routine ShowQueuedAdvice(MarbrookLogic::MarbrookAdivse advice);

  Part<FTEMarbrookAdvisorEntry> entryTemplate{this, "entryTemplate"};
  Part<GameObject> marbrookUpperLocator{this, "marbrookUpperLocator"};
  Part<GameObject> marbrookLowerLocator{this, "marbrookLowerLocator"};
  Part<GameObject> headerSection{this, "headerSection"};
  Part<Label> title{this, "title"};
  Ref<FTEMarbrookAdvisorEntry> marbrookEntry;  // made with the first advice
  double readAt = 0;                           // on the game's clock
  Ref<::Run> next;
};

Ref<FTEMarbrookPanel> CreateFTEMarbrookPanel();

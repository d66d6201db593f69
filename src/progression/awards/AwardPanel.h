#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "progression/awards/Award.h"
#include "ui/BasePanel.h"

// Presents the medal of an award that was just earned. Nothing in the game uses it yet.
class AwardPanel final : public BasePanel {
 public:
  Routine ShowAward(Award award);  // ends after `secondsOnScreen`

 private:
  void Destroyed() override;

  Part<Label> awardName{this, "awardName"};
  Part<Label> awardNameEcho{this, "awardNameEcho"};
  Part<Label> awardColorMessage{this, "awardColorMessage"};
  Part<TextureWidget> streamedImage{this, "streamedImage"};
  Part<TextureWidget> streamedImageReflection{this, "streamedImageReflection"};
  Value<float> secondsOnScreen{this, "secondsOnScreen", 6.5f};
  std::vector<std::string> loadedImageUrls;
};

Ref<AwardPanel> CreateAwardPanel();

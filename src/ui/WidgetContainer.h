#pragma once
#include "engine/ui/Widget.h"
#include "engine/ui/templates/TemplateParts.h"

// A widget in a container, and what has to be known to place it.
struct JexWidgetAttachment {
  Weak<Widget> widget;
  Vector3 currentBaseScale{0, 0, 0};  // the widget's scale while the container is unscaled
  float xOffsetFromNotch = 0;
};

// Aligns its children with one of them, the notch. The children keep their size when the container is scaled, and can
// be stretched up to the notch. Nothing in the game uses it yet.
class WidgetContainer final : public TemplateParts {
 public:
  Part<Widget> parent{this, "containerParent", Optional};  // owns the container; its object's name ends with "_parent"
  Part<Widget> notch{this, "notch"};
  Value<float> childrenDepth{this, "childrenDepth", 0};
  Value<bool> fitToNotch{this, "fitToNotch", false};

  void Initialize();  // later calls do nothing
  void UpdateContainer();
  void ApplyChanges(std::string_view type);  // "PixelPerfect" or "UpdateOffsets"

 private:
  void Started() override { Initialize(); }
  void AttachChildren();
  void AlignWithNotch();
  void TrimAttachments();
  void SetChildProperties();
  void SetScale(JexWidgetAttachment& attachment) const;
  float WidthToNotch(const JexWidgetAttachment& attachment) const;
  void UpdateChildren();
  void MarkParent();

  std::vector<JexWidgetAttachment> attachments;
  Weak<Widget> previousParent;
  Vector3 previousScale{1, 1, 1};
  bool isInitialized = false;
};

// Makes the sprite on its object as high as the screen. Nothing in the game uses it yet.
class WidgetContainerResize final : public Component {
  void Started() override;
};

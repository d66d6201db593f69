#include "ui/WidgetContainer.h"

#include "engine/ui/Sprite.h"
#include "engine/ui/UiRoot.h"

static constexpr std::string_view parentExtension = "_parent";

static bool IsSame(const Vector3& one, const Vector3& other) {
  const Vector3 difference = one - other;
  return glm::dot(difference, difference) < 1e-10F;
}
static Transform& PlaceOf(const JexWidgetAttachment& attachment) { return attachment.widget->gameObject->transform; }

void WidgetContainer::Initialize() {
  if (std::exchange(isInitialized, true)) return;
  AttachChildren();
  previousScale = gameObject->transform.LocalScale();
}
void WidgetContainer::UpdateContainer() {
  if (parent) {
    TrimAttachments();
    SetChildProperties();
    AttachChildren();
    MarkParent();
  }
  previousParent = parent;
}
void WidgetContainer::ApplyChanges(std::string_view type) {
  if (type == "UpdateOffsets") AlignWithNotch();
  if (type != "PixelPerfect") return;
  for (const auto& attachment : attachments) {
    if (attachment.widget) attachment.widget->SetNativeSize();
  }
}

void WidgetContainer::AttachChildren() {
  for (const auto& child : gameObject->Children()) {
    auto* widget = child->Find<Widget>();
    const auto isAttached = [widget](const auto& attachment) { return attachment.widget == widget; };
    if (!widget || std::ranges::any_of(attachments, isAttached)) continue;
    attachments.push_back({.widget = widget, .currentBaseScale = child->transform.LocalScale()});
  }
  AlignWithNotch();
}
void WidgetContainer::AlignWithNotch() {
  const Vector3 at = notch->gameObject->transform.LocalPosition();
  for (auto& attachment : attachments) {
    if (!attachment.widget) continue;
    Vector3 place = PlaceOf(attachment).LocalPosition();
    if (attachment.widget != parent) attachment.xOffsetFromNotch = place.x - at.x;
    place.y = at.y;
    PlaceOf(attachment).SetLocalPosition(place);
  }
}
void WidgetContainer::TrimAttachments() {
  std::erase_if(attachments, [this](const auto& attachment) {
    return !attachment.widget || attachment.widget->gameObject->Parent() != gameObject;
  });
}

void WidgetContainer::SetChildProperties() {
  for (auto& attachment : attachments) {
    if (attachment.widget == parent) continue;
    const Vector3 place = PlaceOf(attachment).LocalPosition();
    PlaceOf(attachment).SetLocalPosition({place.x, place.y, *childrenDepth});
    SetScale(attachment);
  }
  const Vector3 scale = gameObject->transform.LocalScale();
  if (fitToNotch && IsSame(scale, Vector3(1))) {
    for (auto& attachment : attachments) attachment.currentBaseScale = PlaceOf(attachment).LocalScale();
    UpdateChildren();
  }
  previousScale = scale;
}
void WidgetContainer::SetScale(JexWidgetAttachment& attachment) const {
  const Vector3 container = gameObject->transform.LocalScale();
  Vector3 scale = PlaceOf(attachment).LocalScale();
  if (IsSame(attachment.currentBaseScale, Vector3(0))) attachment.currentBaseScale = scale / container;
  for (int axis = 0; axis < 3 && !IsSame(container, previousScale); ++axis) {
    if (container[axis] == 0 || container[axis] == previousScale[axis]) continue;
    scale[axis] = attachment.currentBaseScale[axis] / container[axis];
  }
  if (fitToNotch) scale.x = std::nearbyint(attachment.widget == notch ? scale.x : WidthToNotch(attachment));
  PlaceOf(attachment).SetLocalScale(scale);
}
float WidgetContainer::WidthToNotch(const JexWidgetAttachment& attachment) const {
  const auto isNotch = [this](const auto& other) { return other.widget == notch; };
  const auto found = std::ranges::find_if(attachments, isNotch);
  if (found == attachments.end()) return PlaceOf(attachment).LocalScale().x;
  const float distance = std::abs(PlaceOf(*found).LocalPosition().x - PlaceOf(attachment).LocalPosition().x);
  return distance - found->currentBaseScale.x / gameObject->transform.LocalScale().x * 0.5F;
}
void WidgetContainer::UpdateChildren() {
  const Vector3 at = notch->gameObject->transform.LocalPosition();
  for (const auto& attachment : attachments) {
    if (attachment.widget == parent || attachment.widget == notch) continue;
    const float depth = PlaceOf(attachment).LocalPosition().z;
    PlaceOf(attachment).SetLocalPosition({at.x + attachment.xOffsetFromNotch, at.y, depth});
  }
}

// A change of the parent takes two calls: the first only restores the old parent's name.
void WidgetContainer::MarkParent() {
  if (previousParent && previousParent != parent) {
    std::string& name = previousParent->gameObject->name;
    const auto at = name.find(parentExtension);
    if (at != name.npos && at > 0) name.erase(at);
  } else if (std::string& name = parent->gameObject->name; name.find(parentExtension) == name.npos) {
    name += parentExtension;
  }
}

void WidgetContainerResize::Started() {
  const auto* root = UiRoot::Above(gameObject);
  auto* sprite = gameObject->Find<Sprite>();
  if (root && sprite) sprite->SetHeight(root->Height());
}

#pragma once
#include "engine/data/Conversion.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/templates/TemplateParts.h"

// A row with a description and a value. Nothing in the game uses it yet.
class DescriptionAndValueLineEntry final : public TemplateParts {
 public:
  template <class T>
  void Init(const std::string& text, const T& amount) {
    SetDescription(text);
    UpdateValue(amount);
  }
  template <class T>
  void UpdateValue(const T& amount) {
    value->SetText(ToText(amount, "N0"));
  }
  void SetDescription(const std::string& text) { description->SetText(text); }
  void SetValue(const std::string& text) { value->SetText(text); }

 private:
  Part<Label> description{this, "description"};
  Part<Label> value{this, "value"};
};

// The header of a section in a list, with the parent of the section's tiles. Nothing in the game uses it yet.
class SubheaderEntry final : public TemplateParts {
 public:
  void SetForBiggerPanel() {  // leaves more room below
    if (buffer) buffer->SetHeight(int(std::lround(float(buffer->Height()) * iPhoneOffset)));
  }

  Part<Label> title{this, "title"};
  Part<Sprite> arrow{this, "arrow", Optional};
  Part<GameObject> gridParent{this, "gridParent"};
  Part<GameObject> skyTrakPremium{this, "skyTrakPremium", Optional};
  Part<Label> skyTrakLabel{this, "skyTrakLabel", Optional};

 private:
  Part<Widget> buffer{this, "buffer", Optional};
  Value<float> iPhoneOffset{this, "iPhoneOffset", 1};
};

// Marks a clickable part of a row with the object that the click is meant for. Nothing in the game uses it yet.
class ClickTargetRef final : public Component {
 public:
  Weak<GameObject> targetRef;

  template <class T>
  T* GetRef() const {
    return targetRef ? targetRef->Find<T>() : nullptr;
  }
};

#pragma once
#include <map>
#include <string>
#include <typeinfo>
#include <vector>

#include "engine/object/GameObject.h"

class Button;
class Label;
class Material;
class PlayTween;
class Sprite;
class TemplatePart;
class Texture;
class TextureWidget;
class Toggle;
class Widget;
struct Color;

// Base class of panels, rows and tiles that bind parts of their template. The parts are bound before `Created` is
// called.
class TemplateParts : public Component {
 private:
  friend class TemplatePart;
  friend void BindParts(TemplateParts& owner);
  std::vector<TemplatePart*> parts;
};

enum class PartNeed { Required, Optional };
inline constexpr PartNeed Optional = PartNeed::Optional;

// A member that is bound to the template's field="…".
class TemplatePart {
 public:
  TemplatePart(const TemplatePart&) = delete;
  TemplatePart& operator=(const TemplatePart&) = delete;

 protected:
  TemplatePart(TemplateParts* owner, const char* field) : field(field) { owner->parts.push_back(this); }
  ~TemplatePart() = default;
  virtual void Bind(GameObject* root) = 0;

  // Logs a fault of the field, with its place in the template.
  void Report(const GameObject* at, const std::string& fault) const;
  GameObject* StandIn(GameObject* root) const;  // lets a panel with a faulty template keep working

  const char* const field;

 private:
  friend void BindParts(TemplateParts& owner);
};

std::vector<GameObject*> FindFields(GameObject* root, std::string_view field);
// For tests: each field of a template with its place, and whether a class has bound it.
std::map<std::string, bool> FieldsOf(const GameObject& root);
const std::string* FindTemplateValue(GameObject* root, std::string_view name);
void BindParts(TemplateParts& owner);
std::string TypeName(const std::type_info& type);
bool ReadTemplateValue(const std::string& text, int& into);
bool ReadTemplateValue(const std::string& text, float& into);
bool ReadTemplateValue(const std::string& text, bool& into);
bool ReadTemplateValue(const std::string& text, std::string& into);
bool ReadTemplateValue(const std::string& text, Vector2& into);  // one number counts for all
bool ReadTemplateValue(const std::string& text, Vector3& into);
bool ReadTemplateValue(const std::string& text, Vector4& into);
bool ReadTemplateValue(const std::string& text, Color& into);
bool ReadTemplateValue(const std::string& text, Ref<Material>& into);
bool ReadTemplateValue(const std::string& text, Ref<Texture>& into);

// Adds a component whose parts are bound before its `Created`.
template <class T>
T* AddBound(GameObject* object) {
  return object->AddPrepared<T>([](T& added) {
    if constexpr (std::is_base_of_v<TemplateParts, T>) BindParts(added);
  });
}
// Returns the object's component, and adds it if the template has none.
template <class T>
T* PartOf(GameObject* object) {
  if constexpr (std::is_same_v<T, GameObject>) {
    return object;
  } else {
    T* found = object->Find<T>();
    return found ? found : AddBound<T>(object);
  }
}
// Components with `fromTemplate` aren't added by code: only a template can give them their look.
template <class T>
bool Fits(GameObject* object) {
  if constexpr (requires { T::fromTemplate; }) return object->Find<T>();
  return true;
}

// A part of the template, found by its field name when the object is made.
template <class T>
class Part final : public Ref<T>, TemplatePart {
 public:
  Part(TemplateParts* owner, const char* field, PartNeed need = PartNeed::Required)
      : TemplatePart(owner, field), need(need) {}
  using Ref<T>::operator=;

 private:
  void Bind(GameObject* root) override;

  const PartNeed need;
};
template <class T>
void Part<T>::Bind(GameObject* root) {
  for (GameObject* object : FindFields(root, field)) {
    if (Fits<T>(object)) {
      *this = Ref<T>(PartOf<T>(object));
      return;
    }
    Report(object, "is no " + TypeName(typeid(T)));
  }
  if (need == PartNeed::Optional) return;
  Report(root, "is missing");
  *this = Ref<T>(PartOf<T>(StandIn(root)));
}

// Nearly every panel has parts of these classes: they are compiled once, in CommonParts.cpp.
extern template class Part<GameObject>;
extern template class Part<Button>;
extern template class Part<Label>;
extern template class Part<PlayTween>;
extern template class Part<Sprite>;
extern template class Part<TextureWidget>;
extern template class Part<Toggle>;
extern template class Part<Widget>;

// All objects with that field name, in the template's order.
template <class T>
class PartList final : public std::vector<Ref<T>>, TemplatePart {
 public:
  PartList(TemplateParts* owner, const char* field, PartNeed need = PartNeed::Required)
      : TemplatePart(owner, field), need(need) {}

 private:
  void Bind(GameObject* root) override {
    for (GameObject* object : FindFields(root, field)) {
      if (Fits<T>(object)) {
        this->push_back(Ref<T>(PartOf<T>(object)));
      } else {
        Report(object, "is no " + TypeName(typeid(T)));
      }
    }
    if (this->empty() && need == PartNeed::Required) Report(root, "is missing");
  }

  const PartNeed need;
};

// A number or text that the template may tune: <values speed="0.5"/>.
template <class T>
class Value final : TemplatePart {
 public:
  Value(TemplateParts* owner, const char* name, T first) : TemplatePart(owner, name), value(std::move(first)) {}
  operator const T&() const { return value; }
  const T& operator*() const { return value; }
  const T* operator->() const { return &value; }
  Value& operator=(T to) {
    value = std::move(to);
    return *this;
  }

 private:
  void Bind(GameObject* root) override {
    const std::string* text = FindTemplateValue(root, field);
    if (text && !ReadTemplateValue(*text, value)) Report(root, "has an unreadable value: " + *text);
  }

  T value;
};

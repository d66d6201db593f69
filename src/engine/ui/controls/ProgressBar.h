#pragma once
#include "engine/object/Event.h"
#include "engine/ui/Widget.h"

// Limits its value to 0 to 1. The child "Fill" covers that fraction of the length.
class ProgressBar : public Component {
 public:
  static constexpr bool fromTemplate = true;

  Event<void(ProgressBar*)> onChange;  // also when code sets it

  float Value() const { return value; }
  void SetValue(float to);
  void SetQuietly(float to);

 protected:
  virtual void Show();
  Widget* FindPiece(std::string_view name) const;

 private:
  float value = 0;
};

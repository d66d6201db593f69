#pragma once
#include "engine/object/Event.h"
#include "engine/ui/Widget.h"

// Takes any number and holds 0 to 1. Its child "Fill" is as long as that share.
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

#pragma once
#include <memory>

#include "core/terms/SwingType.h"
#include "engine/object/ProcessWide.h"

struct ClubDef;
struct ShotParameters;
struct SwingTypeDef;

// Connects the swing meter with the shot of the player whose turn it is: adjusts the meter to club, ball and gear,
// stores the measured values, and raises the meter's events.
namespace SwingMeterLogic {
enum class SwingMeterType { Standard, Vertical };  // the meter itself, or the slider beside it
inline ProcessWide<SwingMeterType> type;           // the control that started the last swing

void InitValues();  // calls the next three functions
void SetSwingSpeed();
void SetAccurateSize();
void SetSweetSize();
std::shared_ptr<const ClubDef> GetActiveClubDef();
void SetSwingPowerFactor(float factor);  // slows the meter: with 0.5 the down-swing takes 50% longer

// Returns the chosen putt strength. An index out of range is clamped; an empty list gives null.
const SwingTypeDef* FindPuttStrength(const ShotParameters& shot);

// Power as a fraction of the meter, 0 to 1.
float GetBackswingPosition(const ShotParameters& shot);
float GetMeterPower(const ShotParameters& shot);  // of the preview while there is one
float GetPreviewMeterPower(const ShotParameters& shot);
float PowerToAim(const ShotParameters& shot);  // of any stroke but a putt, in calm air; 1 when out of reach

void SetPower(float meterShare);
void SetAccuracy(float accuracy, AccuracyRegion region);

// Each raises its event.
void SetAccuracy();
void SwingMeterActive();
void SwingMeterInactive();
void SwingMeterStartDownSwing();
void SwingMeterPracticeSwingStart();
void SwingMeterPracticeSwingComplete();
void SwingMeterStartPreview();
void SwingMeterPreview();
void SwingMeterPreviewComplete();
void SwingMeterPreviewTrajectory();
void SwingMeterPuttViewTerminate();
void SwingMeterPuttViewTogglePause();

// These also switch the camera to the green view and back.
void SwingMeterPuttViewStart();
void SwingMeterPuttViewComplete(bool notify);
}  // namespace SwingMeterLogic

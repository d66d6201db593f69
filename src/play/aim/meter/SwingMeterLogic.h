#pragma once
#include <memory>

#include "core/terms/SwingType.h"
#include "engine/object/ProcessWide.h"

struct ClubDef;
struct ShotParameters;
struct SwingTypeDef;

// Between the swing meter and the shot of the player whose turn it is: tunes the meter for their club, ball and gear,
// stores what it measures, and raises its events.
namespace SwingMeterLogic {
enum class SwingMeterType { Standard, Vertical };  // the meter itself, or the slider beside it
inline ProcessWide<SwingMeterType> type;           // which of them started the last swing

void InitValues();  // all three of the following
void SetSwingSpeed();
void SetAccurateSize();
void SetSweetSize();
std::shared_ptr<const ClubDef> GetActiveClubDef();
void SetSwingPowerFactor(float factor);  // slows the meter: 0.5 makes the down-swing take half as long again

// The putt strength that is chosen. An index beside the list gives the nearest one, an empty list none.
const SwingTypeDef* FindPuttStrength(const ShotParameters& shot);

// Powers as shares of the meter, 0 to 1.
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

#pragma once
#include "engine/object/Object.h"

class BaseCommand;
class EncryptedHitBallRequest;
class ExecuteRequestCommand;
struct BaseHitBallData;
struct GameSession;
struct HoleSession;
struct ShotParameters;
struct Trajectory;

// Asks the server how a putt would roll, without playing it.
namespace PreviewRequest {
Ref<EncryptedHitBallRequest> Create(const GameSession& game, const HoleSession& hole, const ShotParameters& shot,
                                    float power, float accuracy);

enum class Purpose { Preview, Prediction };  // the player waits for a preview; predictions load in the background
Ref<ExecuteRequestCommand> CreateRunner(BaseCommand* parent, const Ref<EncryptedHitBallRequest>& request,
                                        Purpose purpose);

Trajectory ReadRoll(const BaseHitBallData& putt);  // lasts one second, however long the putt is
}  // namespace PreviewRequest

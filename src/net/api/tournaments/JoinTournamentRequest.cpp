/*
 * Collects the parameters for entering a tournament; the opt-in and the swing device are added
 * only when there is something to say.
 */
#include "net/api/tournaments/JoinTournamentRequest.h"

#include "net/transport/game/RequestParameters.h"

void JoinTournamentRequest::AddRequestParameters(RequestParameters& parameters) const {
  if (optInDecision) {
    RequestParameters decision;
    // Nested parameters with a single entry, named after the decision type. A decision the player
    // hasn't made is sent as false.
    decision.Add(NameOf(optInDecision->decisionType), optInDecision->userDecision.value_or(false));
    parameters.Add("OptInDecisions", decision);
  }
  parameters.Add("TournamentId", tournamentId);
  parameters.AddIfSet("TournamentCode", tournamentCode);
  parameters.AddIfSet("TournamentCode", hiddenTournamentCode);
  if (swingDeviceType != SwingDeviceType::None) {
    parameters.Add("SwingDeviceSessionId", swingDeviceSessionId);
    parameters.Add("SwingDeviceType", swingDeviceType);
  }
}

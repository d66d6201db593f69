#include "services/RateAppLogic.h"

#include "net/transport/ClientSession.h"

void RateAppLogic::SetRateAppTrigger() { ClientSession::Instance().hasTriggeredRatingAction = true; }

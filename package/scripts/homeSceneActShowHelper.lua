-- Runs when the home scene has been built. Pop-ups of running activities open from here; the sample package has none.
homeSceneActShowHelper = {}

function homeSceneActShowHelper:showHomeScencAct(scene)
end

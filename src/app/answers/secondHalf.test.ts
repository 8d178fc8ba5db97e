import {testGaps} from '../../../test/answers/gaps'

testGaps('second')

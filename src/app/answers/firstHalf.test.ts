import {testGaps} from '../../../test/answers/gaps'

testGaps('first')
